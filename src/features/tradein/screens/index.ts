export {
  RidingTestConfirmation as JorfRidingTestConfirmation,
  RidingTestConfirmation,
} from './RidingTestConfirmation'
export { RidingTestDetail } from './RidingTestDetail'
export {
  RidingTestForm as JorfRidingTestForm,
  RidingTestForm,
} from './RidingTestForm'
export { RidingTestSuccess } from './RidingTestSuccess'
export { TradeIn_BankAccount } from './TradeIn_BankAccount'
export {
  TradeIn_Camera,
  TradeIn_Camera as JorfTradeIn_Camera,
  TradeIn_CameraPreview,
  TradeIn_CameraPreview as JorfTradeIn_CameraPreview,
} from './TradeIn_Camera'
export { TradeIn_Cancel } from './TradeIn_Cancel'
export { RidingTestCatalogH1, TradeIn_CatalogH1 } from './TradeIn_CatalogH1'
export { TradeIn_Comparison } from './TradeIn_Comparison'
export { RidingTestFilter, TradeIn_Filter } from './TradeIn_Filter'
export { TradeIn_Grade, TradeIn_Grade as JorfTradeIn_Grade } from './TradeIn_Grade'
export {
  TradeIn_ManualInspectSparepart as JorfTradeIn_ManualInspectDocument,
  TradeIn_ManualInspectSparepart as JorfTradeIn_ManualInspectSparepart,
  TradeIn_ManualInspectSparepart as TradeIn_ManualInspectDocument,
  TradeIn_ManualInspectSparepart,
} from './TradeIn_ManualInspectSparepart'
export { TradeIn_Offer } from './TradeIn_Offer'
export { TradeIn_OldMotorForm, TradeIn_OldMotorForm as JorfTradeIn_OldMotorForm } from './TradeIn_OldMotorForm'
export { RidingTestOnboarding, TradeIn_Onboarding } from './TradeIn_Onboarding'
