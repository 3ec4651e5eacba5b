import { randomBytes } from 'node:crypto'
import { edition } from '@editions'
import { picture } from '../server/addresses'
import { clock, HOUR, MINUTE } from '../server/clock'
import { happened } from '../server/happenings'
import { hashSecret } from '../server/secrets'
import { part, state } from '../server/state'

export interface Person {
  id: number
  name: string
  /** Digits with the leading 0: "081200000001". */
  phone: string
  email: string
  emailVerified: boolean
  /** False until the first one-time code after the registration has come back. Such an account owns no number yet. */
  verified: boolean
  /** Salted hash; absent while the account has none. */
  password?: string
  /** Empty until the person asks for one. */
  referralCode: string
  /** The referral code given at the registration. */
  invitedWith?: string
  avatar?: string
  /** This person receives one-time codes by WhatsApp only. */
  whatsappOnly?: boolean
  socials: { type: 'google' | 'facebook'; socialId: string; email: string }[]
  province?: string
  city?: string
  /** Version of the privacy notice that was accepted. */
  agreedVersion?: string
  /** The accounts that they had before, the latest first. */
  formerAccounts?: number[]
  /** The numbers that this account had before. */
  formerNumbers?: string[]
}

/** The seeded people, by the name that `--as` and the demo page use. Their ids never change: seeds refer to them. */
export const PEOPLE = { budi: 1001, sari: 1002, tono: 1003, dewi: 1004, rina: 1005 } as const

export type PersonName = keyof typeof PEOPLE

/** Which situation each of them stands for. */
export const ABOUT_PEOPLE: Record<PersonName, string> = {
  budi: 'Two motorcycles, bookings, points',
  sari: 'Registered yesterday: no motorcycle, no PIN',
  tono: 'Registered, but never entered the code',
  dewi: 'Entered a wrong PIN too often: locked for an hour',
  rina: 'Signs in with Google, has no password, codes by WhatsApp only',
}

/** Begins what a member's QR code says, before the person's id. */
export const MEMBER_CODE = `${edition.brandName.toUpperCase()}-MEMBER-`

export const DEMO_PASSWORD = `${edition.brandName}123`
export const DEMO_PIN = '246810'

/**
 * What a token is good for. "full": everything. "unverified": only the road to the first code. "recovery": entering the
 * code of a forgotten password. "password": setting one new password, once.
 */
type SessionKind = 'full' | 'unverified' | 'recovery' | 'password' | 'gone'

export interface Session {
  token: string
  person: number
  kind: SessionKind
  since: number
  /** Where the road to a new password began: the phone, or the signed-in session, which outlives the change. */
  origin?: string
  /** It has set its one password: only a second try of the same may still correct that. */
  isUsed?: boolean
}

declare module '../server/happenings' {
  interface Happenings {
    /** Somebody leaves for good. The person is still known while this is told. */
    accountGone: Person
  }
}
declare module '../server/state' {
  interface State {
    people: Person[]
    /** By phone number: the deleted accounts of whoever had it. */
    formerAccounts: Map<string, number[]>
    sessions: Map<string, Session>
  }
}

/** Made once: it takes longer than all the rest of a reset. */
const password = hashSecret(DEMO_PASSWORD)

part('people', () => {
  const seeded = (key: PersonName, phone: string, name: string, more: Partial<Person> = {}): Person => ({
    id: PEOPLE[key],
    name,
    phone,
    email: `${key}@example.id`,
    emailVerified: true,
    verified: true,
    password,
    referralCode: key.toUpperCase() + phone.slice(-2),
    socials: [],
    agreedVersion: '3.0',
    ...more,
  })
  return [
    seeded('budi', '081200000001', 'Budi Santoso', { avatar: picture('avatar-1'), province: '31', city: '3171' }),
    seeded('sari', '081200000002', 'Sari Wulandari', { emailVerified: false, referralCode: '' }),
    seeded('tono', '081200000003', 'Tono Prasetyo', { emailVerified: false, verified: false }),
    seeded('dewi', '081200000004', 'Dewi Lestari', { avatar: picture('avatar-2'), province: '32', city: '3273' }),
    seeded('rina', '081200000005', 'Rina Maharani', {
      avatar: picture('avatar-4'),
      password: undefined,
      whatsappOnly: true,
      socials: [{ type: 'google', socialId: 'demo-google-rina', email: 'rina@example.id' }],
      province: '35',
      city: '3578',
    }),
  ]
})

part('formerAccounts', () => new Map())
part('sessions', () => new Map())

const LIFETIMES: Partial<Record<SessionKind, number>> = { recovery: HOUR, password: 15 * MINUTE, gone: -1 }

export const personById = (id: number) => state.people.find((person) => person.id === id)

/** Who owns the number. Accounts that were never verified own none. */
export const personByPhone = (phone: string) => state.people.find((person) => person.verified && person.phone === phone)

export const hasEmail = (person: Person, email: string) =>
  Boolean(email) && person.email.toLowerCase() === email.toLowerCase()

/** Who has proven that the address is theirs. Typing one in keeps it from nobody. */
export const personByEmail = (email: string) =>
  state.people.find((person) => person.emailVerified && hasEmail(person, email))

/** Whose account at Google or Facebook it is, else whoever is just registering with it. */
export function personBySocial(provider: string, id: string): Person | undefined {
  const linked = state.people.filter(({ socials }) =>
    socials.some(({ type, socialId }) => type === provider && socialId === id),
  )
  return linked.find(({ verified }) => verified) ?? linked[0]
}

export const personByReferral = (code: string) =>
  state.people.find((person) => person.verified && code && person.referralCode === code.toUpperCase())

export const newcomerByPhone = (phone: string) =>
  state.people.find((person) => !person.verified && person.phone === phone)

export function openSession(person: Person, kind?: SessionKind, origin?: string): string {
  const token = randomBytes(32).toString('hex')
  const session = { token, person: person.id, kind: kind ?? (person.verified ? 'full' : 'unverified'), origin }
  state.sessions.set(token, { ...session, since: clock.now() })
  return token
}

export function closeSessions(person: Person, except?: string) {
  for (const session of state.sessions.values())
    if (session.person === person.id && session.token !== except) state.sessions.delete(session.token)
}

export function findSession(token: string | undefined): Session | undefined {
  const session = state.sessions.get(token ?? '')
  if (!session || clock.now() - session.since > (LIFETIMES[session.kind] ?? Number.POSITIVE_INFINITY)) return undefined
  return session
}

/** These outlive a restart of the backend and a change of scenario, so that nobody is thrown out of the open app. */
export const sessionsToKeep = () => [...state.sessions.values()].filter(({ kind }) => kind === 'full')

export function restoreSessions(kept: Session[]) {
  for (const session of kept)
    if (personById(session.person))
      state.sessions.set(session.token, { ...session, since: Math.min(session.since, clock.now()) })
}

/** Whom the token speaks for. One that is good for a step of a road that anybody can begin speaks for nobody. */
export function personWith(token: string | undefined): Person | undefined {
  const session = findSession(token)
  return session?.kind === 'full' || session?.kind === 'unverified' ? personById(session.person) : undefined
}

/**
 * The account and the person's former ones, the latest first. Whatever each person gets once is looked for in all of them:
 * else it could be had again by leaving and coming back.
 */
export const accountsOf = ({ id, formerAccounts = [] }: Person): number[] => [id, ...formerAccounts]

/** What is remembered of each of them. */
export const ofAccounts = <Memory extends object>(person: Person, known: Map<number, Memory>): Memory[] =>
  accountsOf(person)
    .map((id) => known.get(id))
    .filter((memory) => memory !== undefined)

/** Whoever never entered the code gives way: else a number could be kept from its owner for ever. */
export function removeNewcomers(phone: string) {
  for (const person of state.people) if (!person.verified && person.phone === phone) removePerson(person)
}

/** Removes the account with everything that was signed in to it; the number and the address are free again. */
export function removePerson(person: Person) {
  happened('accountGone', person)
  for (const session of state.sessions.values()) if (session.person === person.id) session.kind = 'gone'
  // Only now: whoever begins with a former number of somebody who is still here is somebody else.
  for (const number of person.verified ? new Set([person.phone, ...(person.formerNumbers ?? [])]) : [])
    state.formerAccounts.set(number, [...accountsOf(person), ...(state.formerAccounts.get(number) ?? [])])
  state.people = state.people.filter((other) => other.id !== person.id)
}
