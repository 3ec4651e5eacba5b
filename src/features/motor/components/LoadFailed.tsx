import { type LoadFailedProps, LoadFailed as SharedLoadFailed } from '@/ui/fallbacks/LoadFailed'

/** The same as everywhere, with a motorcycle on it. */
export const LoadFailed = (props: LoadFailedProps) => <SharedLoadFailed imageName="iconMotorFailed" {...props} />
