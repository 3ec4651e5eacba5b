// The way in: introduction, sign-in, registration.

export { OnBoarding } from './OnBoarding'
export { UserLogin } from './UserLogin'
export { UserRegister } from './UserRegister'
export { UserRegisterSuccess } from './UserRegisterSuccess'
