export { RidingTestFilterContainer as RidingTestFilter, TradeIn_Filter } from './Areas'
export { TradeIn_BankAccount } from './BankAccount'
export {
  TradeIn_Camera,
  TradeIn_Camera as JorfTradeIn_Camera,
  TradeIn_CameraPreview,
  TradeIn_CameraPreview as JorfTradeIn_CameraPreview,
} from './Camera'
export { TradeIn_Cancel } from './CancelOffer'
export { RidingTestCatalogH1Container as RidingTestCatalogH1, TradeIn_CatalogH1 } from './CatalogSteps'
export { TradeIn_Comparison } from './Comparison'
export { TradeIn_Grade } from './Grade'
export {
  RidingTestConfirmationContainerJorf as JorfRidingTestConfirmation,
  RidingTestFormContainerJorf as JorfRidingTestForm,
  TradeIn_GradeJorf as JorfTradeIn_Grade,
} from './journeyCopies'
export {
  TradeIn_ManualInspectForm as JorfTradeIn_ManualInspectDocument,
  TradeIn_ManualInspectForm as JorfTradeIn_ManualInspectSparepart,
  TradeIn_ManualInspectForm as TradeIn_ManualInspectDocument,
  TradeIn_ManualInspectForm as TradeIn_ManualInspectSparepart,
} from './ManualInspectForm'
export { TradeIn_Offer } from './Offer'
export { TradeIn_OldMotorForm, TradeIn_OldMotorForm as JorfTradeIn_OldMotorForm } from './OldMotorForm'
export { RidingTestOnboardingContainer as RidingTestOnboarding, TradeIn_Onboarding } from './Onboarding'
export { RidingTestConfirmationContainer as RidingTestConfirmation } from './RidingTestConfirmation'
export { RidingTestDetailContainer as RidingTestDetail } from './RidingTestDetail'
export { RidingTestFormContainer as RidingTestForm } from './RidingTestForm'
export { RegisterSuccessContainer as RidingTestSuccess } from './RidingTestSuccess'
