import { OtpInput, type OtpInputProps } from '@/ui/fields/codes/OtpInput'

/** The code cells of the older forms: the keyboard comes up at once. */
export const MyOTP = (props: Omit<OtpInputProps, 'ref' | 'focusDelay'>) => <OtpInput {...props} focusDelay={0} />
