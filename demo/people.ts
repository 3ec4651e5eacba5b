import { randomBytes } from 'node:crypto'
import { hashSecret } from './secrets'
import { part, state } from './state'

export interface Person {
  id: number
  name: string
  /** Digits with the leading 0: "081200000001". */
  phone: string
  email: string
  emailVerified: boolean
  /** False until the first one-time code after the registration has come back. */
  verified: boolean
  /** Salted hashes; absent while none was ever set. */
  password?: string
  pin?: string
}

/** The seeded people, by the name that `--as` and the demo page use. Their ids never change: seeds refer to them. */
export const PEOPLE = {
  /** Two motorcycles, bookings, points. */
  budi: 1001,
  /** Registered yesterday: no motorcycle, no points yet. */
  sari: 1002,
  /** Registered, but never entered the code. */
  tono: 1003,
  /** Entered a wrong PIN too often. */
  dewi: 1004,
  /** Signs in with a social account and has no password. */
  rina: 1005,
} as const

export type PersonName = keyof typeof PEOPLE

export const DEMO_PASSWORD = 'Rodana123'
export const DEMO_PIN = '246810'

interface Session {
  person: number
  /** "unverified" may only ask for and enter its code. */
  kind: 'full' | 'unverified'
}

declare module './state' {
  interface State {
    people: Person[]
    sessions: Map<string, Session>
  }
}

part('people', () => {
  const password = hashSecret(DEMO_PASSWORD)
  const pin = hashSecret(DEMO_PIN)
  return [
    {
      id: PEOPLE.budi,
      name: 'Budi Santoso',
      phone: '081200000001',
      email: 'budi@example.id',
      emailVerified: true,
      verified: true,
      password,
      pin,
    },
    {
      id: PEOPLE.sari,
      name: 'Sari Wulandari',
      phone: '081200000002',
      email: 'sari@example.id',
      emailVerified: false,
      verified: true,
      password,
    },
    {
      id: PEOPLE.tono,
      name: 'Tono Prasetyo',
      phone: '081200000003',
      email: 'tono@example.id',
      emailVerified: false,
      verified: false,
      password,
    },
    {
      id: PEOPLE.dewi,
      name: 'Dewi Lestari',
      phone: '081200000004',
      email: 'dewi@example.id',
      emailVerified: true,
      verified: true,
      password,
      pin,
    },
    {
      id: PEOPLE.rina,
      name: 'Rina Maharani',
      phone: '081200000005',
      email: 'rina@example.id',
      emailVerified: true,
      verified: true,
      pin,
    },
  ]
})

part('sessions', () => new Map())

export const personById = (id: number) => state.people.find((person) => person.id === id)

export function openSession(person: Person): string {
  const token = randomBytes(32).toString('hex')
  state.sessions.set(token, { person: person.id, kind: person.verified ? 'full' : 'unverified' })
  return token
}

export function closeSessions(person: Person, except?: string) {
  for (const [token, session] of state.sessions)
    if (session.person === person.id && token !== except) state.sessions.delete(token)
}

export function findSession(token: string | undefined): { person: Person; kind: Session['kind'] } | undefined {
  const session = token ? state.sessions.get(token) : undefined
  const person = session && personById(session.person)
  return person && { person, kind: session.kind }
}
