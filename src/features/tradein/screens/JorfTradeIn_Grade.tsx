import type { ScreenProps } from '@/data/navigation/feature'
import type { RidingTestConfirmationParams } from '../params'
import { RidingTestConfirmationContainer } from './RidingTestConfirmation'
import { RidingTestFormContainer } from './RidingTestForm'
import { TradeIn_Grade } from './TradeIn_Grade'

// The same pages as steps of a credit application that changes its motorcycle.

export const TradeIn_GradeJorf = (props: ScreenProps) => <TradeIn_Grade {...props} isJourney />

export const RidingTestFormContainerJorf = (props: ScreenProps) => <RidingTestFormContainer {...props} isJourney />

export const RidingTestConfirmationContainerJorf = (props: ScreenProps<RidingTestConfirmationParams>) => (
  <RidingTestConfirmationContainer {...props} isJourney />
)
