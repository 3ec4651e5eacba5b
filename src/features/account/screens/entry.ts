// The way in: introduction, sign-in, registration.
export { UserLogin } from './UserLogin'
