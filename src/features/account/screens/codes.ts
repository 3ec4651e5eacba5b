// One-time codes, passwords, deleting the account.
export { DeleteAccount } from './DeleteAccount'
export { EmailOtpCheckScreen } from './EmailOtpCheckScreen'
export {
  ForgetPasswordContainer as UserChangePhoneNumberOtp,
  ForgetPasswordContainer as UserConfirmationPassword,
  ForgetPasswordContainer as UserForgetPassword,
  ForgetPasswordContainer as UserNewPassword,
} from './ForgetPasswordContainer'
export {
  OtpContainer as KiravaPinOtp,
  OtpContainer as ProfileUpdateOtp,
  OtpContainer as UserLoginOtp,
  OtpContainer as UserRegisterOtp,
  OtpContainer as UserVerifyPassword,
  OtpContainer as VoucherOtpTorve,
} from './OtpContainer'
export { OtpScreen } from './OtpScreen'
export { PasswordConfirmation } from './PasswordConfirmation'
export { SmsOtp } from './SmsOtp'
export { TypePasswordContainer as UserSelectTypePassword } from './TypePasswordContainer'
export { UserUpdateContainer as UserUpdateConfirm } from './UserUpdateContainer'
