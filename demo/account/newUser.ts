import { sendRequest } from '../server/testing'

export const NEW_NUMBER = '081299990000'

/** Registration form of a new user, for tests. */
export const NEW_USER = {
  name: 'Putri Ayu',
  phone_number: NEW_NUMBER,
  email: 'putri@example.id',
  password: ' dua kata sandi ',
  password_confirmation: ' dua kata sandi ',
  is_agree_tnc: true,
}

export const login = (username: string, password: string) =>
  sendRequest('loginSecure', { username, password, type: 'phone' })
