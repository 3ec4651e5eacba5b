import { feature, screen } from '@/data/navigation/feature'

export const pagesFeature = feature(() => import('./screens'), {
  SelectList: screen({ internal: true }),
  SelectOptionPage: screen({ internal: true }),
  SelectProvince: screen({ internal: true }),
  HomecomingOCRCamera: screen({ internal: true }),
  PopupPageNotification: screen(),
  WebViewContainer: screen({ internal: true }),
  GlobalConfirmationContainer: screen({ internal: true }),
  GotPoint: screen(),
  ComponentContent: screen({ internal: true }),
})
