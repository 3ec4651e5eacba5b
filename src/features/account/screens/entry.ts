// The way in: introduction, sign-in, registration.

export { UserLogin } from './UserLogin'
export { UserRegister } from './UserRegister'
