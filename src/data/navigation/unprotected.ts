/** Routes that a signed-out person reaches. The start page is none of them: whoever opens the app may be signed in. */
export const UNPROTECTED_ROUTE_LIST: readonly string[] = [
  'OnBoarding',
  'UserLogin',
  'UserLoginOtp',
  'UserRegister',
  'UserRegisterOtp',
  'UserRegisterSuccess',
  'UserRegisterTnc',
  'UserVerify',
  'UserVerifyPassword',
  'UserWhatsappConfirmation',
  'UserForgetPassword',
  'UserChangePhoneNumberOtp',
  'UserConfirmationPassword',
  'UserNewPassword',
  'UserSelectTypePassword',
  'UserUpdateConfirm',
  'OtpScreen',
  'SmsOtp',
  'EmailOtpCheckScreen',
  'CaptchaSlider',
]

/** What else may open before somebody is signed in: lists, notices and the PIN belong to the way in, too. */
export const WAY_IN_ROUTE_LIST: readonly string[] = [
  ...UNPROTECTED_ROUTE_LIST,
  'SelectList',
  'SelectOptionPage',
  'GlobalConfirmationContainer',
  'KiravaPin',
  'KiravaPinOtp',
  'OnboardingKiravaPin',
  'PasswordConfirmation',
  'SessionExpired',
  'UpdateDefault',
  'NotificationGateway',
  'InfoDev',
]
