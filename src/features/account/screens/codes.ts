// One-time codes, passwords, deleting the account.
export { EmailOtpCheckScreen } from './EmailOtpCheckScreen'
export { OtpScreen } from './OtpScreen'
export { SmsOtp } from './SmsOtp'
