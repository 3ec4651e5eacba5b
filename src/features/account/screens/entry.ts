// The way in: introduction, sign-in, registration.

export { CaptchaSlider } from './CaptchaSlider'
export { FormSampleContainer } from './FormSampleContainer'
export { OnBoarding } from './OnBoarding'
export { UserLogin } from './UserLogin'
export { UserRegister } from './UserRegister'
export { UserRegisterSuccess } from './UserRegisterSuccess'
export { UserRegisterTnc } from './UserRegisterTnc'
export { UserVerify } from './UserVerify'
export { UserWhatsappConfirmation } from './UserWhatsappConfirmation'
