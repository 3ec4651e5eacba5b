import { feature, screen } from '@/data/navigation/feature'
import type { SelectMapPinPointParams } from './params'

export const locationFeature = feature(() => import('./screens'), {
  SelectMapPinPoint: screen<SelectMapPinPointParams | undefined>({ internal: true }),
})
