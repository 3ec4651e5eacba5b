import { DashboardFrame, type DashboardFrameProps } from './DashboardFrame'

/** The frame of the dashboard, which greets the signed-in person. */
export const MainTemplateV2 = (props: DashboardFrameProps) => <DashboardFrame {...props} type="profile" />
