export { CaptchaSlider } from './CaptchaSlider'
export { DeleteAccount } from './DeleteAccount'
export { EmailOtpCheckScreen } from './EmailOtpCheckScreen'
export { FormSampleContainer } from './FormSampleContainer'
export { KiravaPin } from './KiravaPin'
export { OnBoarding } from './OnBoarding'
export { OnboardingKiravaPin } from './OnboardingKiravaPin'
export { OtpScreen } from './OtpScreen'
export { PasswordConfirmation } from './PasswordConfirmation'
export { SessionExpired } from './SessionExpired'
export { SmsOtp } from './SmsOtp'
export {
  ForgetPasswordContainer as UserChangePhoneNumberOtp,
  ForgetPasswordContainer as UserConfirmationPassword,
  ForgetPasswordContainer as UserForgetPassword,
  ForgetPasswordContainer as UserNewPassword,
} from './UserForgetPassword'
export { UserLogin } from './UserLogin'
export {
  OtpContainer as KiravaPinOtp,
  OtpContainer as ProfileUpdateOtp,
  OtpContainer as UserLoginOtp,
  OtpContainer as UserRegisterOtp,
  OtpContainer as UserVerifyPassword,
  OtpContainer as VoucherOtpTorve,
} from './UserLoginOtp'
export { UserRegister } from './UserRegister'
export { UserRegisterSuccess } from './UserRegisterSuccess'
export { UserRegisterTnc } from './UserRegisterTnc'
export { TypePasswordContainer as UserSelectTypePassword } from './UserSelectTypePassword'
export { UserUpdateContainer as UserUpdateConfirm } from './UserUpdateConfirm'
export { UserVerify } from './UserVerify'
export { UserWhatsappConfirmation } from './UserWhatsappConfirmation'
