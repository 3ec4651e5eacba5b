import { lookOf, type TrackingStep } from '@/features/records/tracking/steps'

export const getIconNameByStatus = (step: TrackingStep) => lookOf(step).icon
export const getLabelByStatus = (step: TrackingStep) => lookOf(step).label
