import { feature, screen } from '@/data/navigation/feature'

export const searchFeature = feature(() => import('./screens'), {
  GlobalScanQr: screen(),
  GlobalScanFailed: screen(),
  SearchInApps: screen(),
})
