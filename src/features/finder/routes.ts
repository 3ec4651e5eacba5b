import { feature, screen } from '@/data/navigation/feature'

export const finderFeature = feature(() => import('./screens'), {
  TorveDetailMap: screen(),
  BookingSelectTorve: screen(),
  RidingTestTorve: screen(),
  ContractServiceSelectTorve: screen(),
  BookingSelectPos: screen(),
  JorfRidingTestTorve: screen(),
})
