import { feature, screen } from '@/data/navigation/feature'
import type {
  CancelOfferParams,
  OfferParams,
  RidingTestConfirmationParams,
  RidingTestDetailParams,
  RidingTestSuccessParams,
} from './params'

export const tradeinFeature = feature(() => import('./screens'), {
  TradeIn_Onboarding: screen(),
  RidingTestOnboarding: screen(),
  TradeIn_CatalogH1: screen(),
  RidingTestCatalogH1: screen(),
  TradeIn_OldMotorForm: screen(),
  TradeIn_ManualInspectSparepart: screen(),
  TradeIn_Camera: screen(),
  TradeIn_CameraPreview: screen(),
  TradeIn_Grade: screen(),
  // A push message names the order; what the offer is, only the backend says.
  TradeIn_Offer: screen<OfferParams>({ ownParams: ['dataTradeIn', 'dataProduct'] }),
  TradeIn_Cancel: screen<CancelOfferParams>({ internal: true }),
  TradeIn_Comparison: screen<{ screenType?: string } | undefined>(),
  RidingTestForm: screen(),
  RidingTestConfirmation: screen<RidingTestConfirmationParams>(),
  RidingTestSuccess: screen<RidingTestSuccessParams>(),
  RidingTestDetail: screen<RidingTestDetailParams>(),
  JorfTradeIn_OldMotorForm: screen(),
  JorfTradeIn_ManualInspectSparepart: screen(),
  JorfTradeIn_Camera: screen(),
  JorfTradeIn_Grade: screen(),
  JorfRidingTestForm: screen(),
  JorfRidingTestConfirmation: screen(),
  TradeIn_ManualInspectDocument: screen(),
  JorfTradeIn_ManualInspectDocument: screen(),
  JorfTradeIn_CameraPreview: screen(),
})
