import type { tradeinEndpoints } from '@/data/endpoints/tradein'
import { handlers } from './define'
import { keepUpload } from './uploads'

export const tradeinHandlers = handlers<typeof tradeinEndpoints>({
  uploadMedia: ({ body }) => keepUpload(body.file),
})
