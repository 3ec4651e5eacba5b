import { feature, screen } from '@/data/navigation/feature'

export const pagesFeature = feature(() => import('./screens'), {
  SelectList: screen(),
  SelectOptionPage: screen(),
  SelectProvince: screen(),
  HomecomingOCRCamera: screen(),
  PopupPageNotification: screen(),
  WebViewContainer: screen(),
  GlobalConfirmationContainer: screen(),
  GotPoint: screen(),
  ComponentContent: screen(),
})
