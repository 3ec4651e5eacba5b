import { edition } from '@editions'
import type { TokenRecord } from '@/data/records/account'
import type { Reason } from '@/data/records/reply'
import { sendMessage } from '../outside/outbox'
import { notify } from '../outside/push'
import { isEmail, isPhone, phone, text } from '../server/checks'
import { clock, MINUTE } from '../server/clock'
import { type OpenCall, refuse, refuseFor, reply } from '../server/define'
import { sealFor } from '../server/envelope'
import { matchesSecret } from '../server/secrets'
import { newId, remember, state } from '../server/state'
import {
  hasEmail,
  newcomerByPhone,
  openSession,
  type Person,
  personByEmail,
  personByPhone,
  removeNewcomers,
} from '../world/people'

export const memory = remember({
  /** Wrong passwords by user name, whether or not such an account exists. */
  logins: () => new Map<string, { wrong: number; until: number }>(),
})

const MAX_WRONG_PASSWORDS = 5
const LOGIN_LOCK = 15 * MINUTE

/** Whose account a phone number or e-mail address names. An address that was only typed in names none. */
export function findAccount(username: unknown): Person | undefined {
  const given = text(username)
  return isEmail(given) ? personByEmail(given) : (personByPhone(phone(given)) ?? newcomerByPhone(phone(given)))
}

/** The accounts that a password may be meant for: each of those who say that the number or address is theirs has one. */
function accountsWith(username: unknown): Person[] {
  const given = text(username)
  const number = isEmail(given) ? undefined : phone(given)
  const owner = number && personByPhone(number)
  if (owner) return [owner]
  return state.people
    .filter((person) => (number === undefined ? hasEmail(person, given) : person.phone === number))
    .sort((one, other) => Number(other.verified) - Number(one.verified))
}

/** The person whose password this is. Too many wrong ones lock each account that they may have been meant for. */
export function provePassword(username: unknown, password: unknown): Person {
  const accounts = accountsWith(username)
  const names = accounts.length ? accounts.map(({ id }) => String(id)) : [text(username).toLowerCase()]
  if (names.some((name) => (memory.logins.get(name)?.until ?? 0) > clock.now()))
    throw refuse('Terlalu banyak percobaan login. Silakan coba lagi dalam 15 menit.', { title: 'Login Gagal' })
  const person = accounts.find((account) => matchesSecret(password, account.password))
  // Time doesn't tell who exists.
  if (!accounts.length) matchesSecret(password, undefined)
  if (person) {
    memory.logins.delete(String(person.id))
    return person
  }
  for (const name of names) {
    const wrong = (memory.logins.get(name)?.wrong ?? 0) + 1
    const isLast = wrong >= MAX_WRONG_PASSWORDS
    memory.logins.set(name, isLast ? { wrong: 0, until: clock.now() + LOGIN_LOCK } : { wrong, until: 0 })
  }
  throw refuse('Nomor handphone, email atau password salah', { title: 'Login Gagal' })
}

/** The address is this person's now. Whoever had only typed it in hears that it is gone. */
export function proveEmail(person: Person) {
  person.emailVerified = true
  for (const other of state.people) {
    if (other === person || !hasEmail(other, person.email)) continue
    const body = `${other.email} ternyata milik akun lain, jadi kami hapus dari profilmu.`
    notify(other.id, { title: 'Lengkapi email kamu', body, navigate: 'ProfileDetailV3' }, { isQuiet: true })
    Object.assign(other, { email: '', emailVerified: false })
  }
}

/** Whoever holds an unlocked phone could take the account away: its owner hears of it where they were reached until now. */
export function tellFormerWays(
  { phone: to, email, emailVerified, whatsappOnly }: Person,
  changed: string,
  how = 'diganti',
) {
  const text = `${changed} akun ${edition.AppName} kamu baru saja ${how}. Bukan kamu yang melakukannya? Segera hubungi kami.`
  sendMessage({ channel: whatsappOnly ? 'whatsapp' : 'sms', to, text })
  if (emailVerified) sendMessage({ channel: 'email', to: email, subject: `${changed} kamu ${how}`, text })
}

/**
 * Whose account it is once a code has proven the number. Anybody may have registered it: unless the code comes with that
 * registration's own token, nothing of it stays, neither password nor Google account, and its owner begins anew.
 */
export function ownerOf(person: Person, user?: Person): Person {
  if (person.verified || person === user) return person
  const { phone } = person
  removeNewcomers(phone)
  const owner = {
    id: newId(),
    name: '',
    phone,
    email: '',
    emailVerified: false,
    verified: false,
    referralCode: '',
    socials: [],
  }
  state.people.push(owner)
  return owner
}

/** Signs the person in. An account that is not verified yet gets a token for the road to its code only. */
export const signedIn = (headers: Headers, person: Person, more: Partial<TokenRecord> = {}, msg = 'Success') =>
  reply({ msg, is_verified: person.verified ? 1 : 0, data: sealFor(headers, { token: openSession(person), ...more }) })

/** The account that a road without a password is about: the sender's own, else that of the number or address. */
export function accountOf(user: Person | undefined, identity: unknown): Person {
  const isOwn = !identity || user?.phone === phone(identity) || user?.email === text(identity)
  const person = user && isOwn ? user : findAccount(identity)
  const why = isEmail(text(identity))
    ? 'Email tidak terdaftar atau belum terverifikasi. Gunakan nomor handphone kamu.'
    : 'Akun dengan data tersebut tidak ditemukan'
  if (!person) throw refuseFor('NOT_FOUND', why, { title: 'Akun Tidak Ditemukan' })
  return person
}

export const taken = (message = 'Nomor handphone sudah terdaftar') =>
  refuse(message, { is_registered: 1, data: { errorType: 'ALREADY_DONE' satisfies Reason } })

/** A number that the person may change to: somebody else's is refused before any code is sent there. */
export function freeNumber(person: Person, given: unknown): string {
  const number = phone(given)
  if (!isPhone(number)) throw refuse('Format nomor handphone tidak valid')
  const owner = personByPhone(number)
  if (owner) throw taken(owner === person ? 'Ini nomor kamu saat ini' : undefined)
  return number
}

/**
 * A road goes on with the account that it began with. A token that means nothing any more, because somebody else has
 * registered the number meanwhile, must not fall back to whoever has the number now.
 */
export function checkRoad({ headers, session }: Pick<OpenCall, 'headers' | 'session'>) {
  if (headers.has('authorization') && !session)
    throw refuseFor(
      'NOT_FOUND',
      'Pendaftaran ini sudah selesai atau tidak berlaku lagi. Silakan login, atau daftar kembali.',
    )
}
