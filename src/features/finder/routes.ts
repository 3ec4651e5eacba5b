import { feature, screen } from '@/data/navigation/feature'

export const finderFeature = feature(() => import('./screens'), {
  TorveDetailMap: screen(),
  BookingSelectTorve: screen({ internal: true }),
  RidingTestTorve: screen({ internal: true }),
  ContractServiceSelectTorve: screen({ internal: true }),
  BookingSelectPos: screen({ internal: true }),
  JorfRidingTestTorve: screen({ internal: true }),
})
