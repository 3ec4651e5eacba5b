import { feature, screen } from '@/data/navigation/feature'
import type { PickOutletParams, PickTorveParams, TorveDetailMapParams } from './params'

export const finderFeature = feature(() => import('./screens'), {
  TorveDetailMap: screen<TorveDetailMapParams | undefined>(),
  BookingSelectTorve: screen<PickTorveParams | undefined>({ internal: true }),
  RidingTestTorve: screen<PickTorveParams | undefined>({ internal: true }),
  ContractServiceSelectTorve: screen<PickTorveParams | undefined>({ internal: true }),
  BookingSelectPos: screen<PickOutletParams | undefined>({ internal: true }),
  JorfRidingTestTorve: screen<PickTorveParams | undefined>({ internal: true }),
})
