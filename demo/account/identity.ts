import type { TokenRecord } from '@/data/records/account'
import { isEmail, isPhone, phone, text } from '../server/checks'
import { clock, MINUTE } from '../server/clock'
import { type OpenCall, refuse, reply } from '../server/define'
import { sealFor } from '../server/envelope'
import { matchesSecret } from '../server/secrets'
import { remember, state } from '../server/state'
import { newcomerByPhone, openSession, type Person, personByEmail, personByPhone } from '../world/people'

export const memory = remember({
  /** Wrong passwords by user name, whether or not such an account exists. */
  logins: () => new Map<string, { wrong: number; until: number }>(),
})

const MAX_WRONG_PASSWORDS = 5
const LOGIN_LOCK = 15 * MINUTE

/** The account of a phone number or e-mail address: its owner, else whoever is just registering with it. */
export function findAccount(username: unknown): Person | undefined {
  const given = text(username)
  if (!isEmail(given)) return personByPhone(phone(given)) ?? newcomerByPhone(phone(given))
  return personByEmail(given) ?? state.people.find((person) => person.email.toLowerCase() === given.toLowerCase())
}

/** The person whose password this is. Too many wrong ones lock the user name for a while. */
export function provePassword(username: unknown, password: unknown): Person {
  const person = findAccount(username)
  const name = String(person?.id ?? text(username).toLowerCase())
  const tries = memory.logins.get(name) ?? { wrong: 0, until: 0 }
  if (tries.until > clock.now())
    throw refuse('Terlalu banyak percobaan login. Silakan coba lagi dalam 15 menit.', { title: 'Login Gagal' })
  if (matchesSecret(password, person?.password) && person) {
    memory.logins.delete(name)
    return person
  }
  tries.wrong += 1
  if (tries.wrong >= MAX_WRONG_PASSWORDS) Object.assign(tries, { wrong: 0, until: clock.now() + LOGIN_LOCK })
  memory.logins.set(name, tries)
  throw refuse('Nomor handphone, email atau password salah', { title: 'Login Gagal' })
}

/** Signs the person in. An account that is not verified yet gets a token for the road to its code only. */
export const signedIn = (headers: Headers, person: Person, more: Partial<TokenRecord> = {}, msg = 'Success') =>
  reply({ msg, is_verified: person.verified ? 1 : 0, data: sealFor(headers, { token: openSession(person), ...more }) })

/** The account that a road without a password is about: the sender's own, else that of the number or address. */
export function accountOf(user: Person | undefined, identity: unknown): Person {
  const isOwn = !identity || user?.phone === phone(identity) || user?.email === text(identity)
  const person = user && isOwn ? user : findAccount(identity)
  if (!person) throw refuse('Akun dengan data tersebut tidak ditemukan', { title: 'Akun Tidak Ditemukan' })
  return person
}

/** A number that the person may change to: somebody else's is refused before any code is sent there. */
export function freeNumber(person: Person, given: unknown): string {
  const number = phone(given)
  if (!isPhone(number)) throw refuse('Format nomor handphone tidak valid')
  const owner = personByPhone(number)
  if (owner)
    throw refuse(owner === person ? 'Ini nomor kamu saat ini' : 'Nomor handphone sudah terdaftar', { is_registered: 1 })
  return number
}

/**
 * A road goes on with the account that it began with. A token that means nothing any more, because somebody else has
 * registered the number meanwhile, must not fall back to whoever has the number now.
 */
export function checkRoad({ headers, session }: Pick<OpenCall, 'headers' | 'session'>) {
  if (headers.has('authorization') && !session)
    throw refuse('Pendaftaran ini sudah selesai atau tidak berlaku lagi. Silakan login, atau daftar kembali.')
}
