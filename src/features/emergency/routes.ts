import { feature, screen } from '@/data/navigation/feature'

export const emergencyFeature = feature(() => import('./screens'), {
  EmergencyServiceForm: screen(),
  MapPicker: screen({ internal: true }),
  ReasonContainer: screen(),
  EmergencyServiceDetail: screen(),
  EmergencyRatingAction: screen(),
  ConfirmationLocation: screen(),
  EmergencyMechanicConfirmation: screen(),
  EmergencyCall: screen(),
  EmergencyReason: screen(),
})
