import type { ContractServicePackage } from '@/data/records/packages'
import { MOTORS } from './garage'
import type { Person } from './people'
import { PEOPLE } from './people'
import { part, state } from './state'

/** A prepaid service package in somebody's hands, good for one motorcycle. */
export interface HeldPackage {
  id: number
  person: number
  motor: number
  code: string
  name: string
  /** Dealer codes of the workshops where it is good. */
  workshops: string[]
  /** Ids of the catalogue's services that it pays for. */
  services: number[]
  servicesLeft: number
}

declare module './state' {
  interface State {
    heldPackages: HeldPackage[]
  }
}

part('heldPackages', () => [
  {
    id: 7101,
    person: PEOPLE.dewi,
    motor: MOTORS.dewisLumo,
    code: 'HEMAT12',
    name: 'Paket Hemat 1 Tahun',
    workshops: ['BDG01', 'BDG02'],
    services: [1, 2, 4],
    servicesLeft: 3,
  },
  {
    id: 7102,
    person: PEOPLE.budi,
    motor: MOTORS.budisSora,
    code: 'OLI6',
    name: 'Paket Ganti Oli 6x',
    workshops: [],
    services: [2],
    servicesLeft: 5,
  },
])

/** What the person can still use for the motorcycle. */
export const packagesFor = (person: Person, motor?: number) =>
  state.heldPackages.filter(
    (held) => held.person === person.id && held.servicesLeft > 0 && (!motor || held.motor === motor),
  )

export const packageRecord = ({ id, name, code, workshops }: HeldPackage): ContractServicePackage => ({
  id,
  package_name: name,
  package_code: code,
  torve: workshops.map((torve_code) => ({ torve_code })),
})
