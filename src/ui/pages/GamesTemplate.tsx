import { DashboardFrame, type DashboardFrameProps } from './DashboardFrame'

/** The frame of the games' pages. */
export const GamesTemplate = (props: DashboardFrameProps) => (
  <DashboardFrame {...props} type="convert" bounces={false} />
)
