import { feature, screen } from '@/data/navigation/feature'
import type { OCRCameraParams } from '@/ui/camera/OCRCamera'
import type {
  ConfirmationParams,
  GotPointParams,
  PopupPageParams,
  SelectListParams,
  SelectOptionParams,
  SelectProvinceParams,
  WebPageParams,
} from './params'

export const pagesFeature = feature(() => import('./screens'), {
  SelectList: screen<SelectListParams>({ internal: true }),
  SelectOptionPage: screen<SelectOptionParams>({ internal: true }),
  SelectProvince: screen<SelectProvinceParams>({ internal: true }),
  HomecomingOCRCamera: screen<OCRCameraParams>({ internal: true }),
  PopupPageNotification: screen<PopupPageParams>(),
  WebViewContainer: screen<WebPageParams>({ internal: true }),
  GlobalConfirmationContainer: screen<ConfirmationParams>({ internal: true }),
  GotPoint: screen<GotPointParams>({ internal: true }),
  ComponentColection: screen({ internal: true }),
  TemplateColection: screen({ internal: true }),
  ComponentContent: screen<{ title?: string; type?: string } | undefined>({ internal: true }),
})
