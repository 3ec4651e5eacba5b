import type { insuranceEndpoints } from '@/data/endpoints/insurance'
import { handlers, open } from './define'
import { districtsOf } from './regions'

export const insuranceHandlers = handlers<typeof insuranceEndpoints>({
  getDistricByCity: open(({ suffix }) => districtsOf(suffix[0] ?? '')),
})
