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
  UserForgetPassword as UserChangePhoneNumberOtp,
  UserForgetPassword as UserConfirmationPassword,
  UserForgetPassword,
  UserForgetPassword as UserNewPassword,
} from './UserForgetPassword'
export { UserLogin } from './UserLogin'
export {
  UserLoginOtp as KiravaPinOtp,
  UserLoginOtp as ProfileUpdateOtp,
  UserLoginOtp,
  UserLoginOtp as UserRegisterOtp,
  UserLoginOtp as UserVerifyPassword,
  UserLoginOtp as VoucherOtpTorve,
} from './UserLoginOtp'
export { UserRegister } from './UserRegister'
export { UserRegisterSuccess } from './UserRegisterSuccess'
export { UserRegisterTnc } from './UserRegisterTnc'
export { UserSelectTypePassword } from './UserSelectTypePassword'
export { UserUpdateConfirm } from './UserUpdateConfirm'
export { UserVerify } from './UserVerify'
export { UserWhatsappConfirmation } from './UserWhatsappConfirmation'
