import type { MotorRecord } from '@/data/records/motor'
import { ownAddress } from '../server/addresses'
import { clock } from '../server/clock'
import { refuseFor } from '../server/define'
import { happened, when } from '../server/happenings'
import { newId, part, scenario, state } from '../server/state'
import { dayIn, thisYear } from './days'
import { MODELS, type Model, motorPicture, PAINTS, type Paint } from './models'
import { accountsOf, PEOPLE, type Person, personById } from './people'
import { ENGINES, insuredUntil, isOtherDealers, paperUntil, type Sale, saleByEngine, typeRecord } from './sales'

/** Who owns a motorcycle that was deleted, or sold to a dealer. It keeps its number, and so all that was paid and done for it. */
const NOBODY = 0

/** A registered motorcycle. Booking, insurance and all others find it here by its owner. */
export interface Motor {
  id: number
  owner: number
  engine: string
  model: Model
  year: number
  paint: Paint
  plate: string
  mileage: number
  /** Expiry of the registration paper; empty while the person never gave it. */
  paperUntil: string
  insuredUntil?: string
  lastService?: string
  batteries: { id: number; serial: string; isPrimary: boolean }[]
  charger?: string
  /** Taken from the dealers' sales records, and proven with the frame number. */
  sale?: Sale
  /** Who has typed it in, without a proof. That binds nobody else: they may say the same of theirs. */
  typedBy?: number
  addedAt: string
}

declare module '../server/happenings' {
  interface Happenings {
    /** A motorcycle has changed hands, or left its garage: then it has no owner here. */
    ownerChanged: Motor
  }
}
declare module '../server/state' {
  interface State {
    motors: Motor[]
  }
}

export const batteriesOf = (serials: string[] = []) =>
  serials.map((serial, index) => ({ id: newId(), serial, isPrimary: index === 0 }))

export const motorOfSale = (sale: Sale, owner: number, more: Partial<Motor> = {}): Motor => ({
  id: newId(),
  owner,
  engine: sale.engine,
  model: sale.model,
  year: sale.year,
  paint: sale.paint,
  plate: '',
  mileage: 0,
  paperUntil: paperUntil(sale.bought),
  insuredUntil: insuredUntil(sale.bought),
  batteries: batteriesOf(sale.batteries),
  charger: sale.charger,
  sale,
  addedAt: clock.stamp(),
  ...more,
})

/** Ids that seeds of other features and tests may refer to. */
export const MOTORS = { budisArka: 2001, budisSora: 2002, dewisLumo: 2003, rinasNara: 2004 } as const

part('motors', ({ sales }) => {
  const seeded = (engine: string, owner: number, more: Partial<Motor>) => {
    const sale = sales.find((known) => known.engine === engine)
    return sale ? [motorOfSale(sale, owner, { addedAt: sale.bought, ...more })] : []
  }
  return [
    ...seeded('AR16E1000101', PEOPLE.budi, {
      id: MOTORS.budisArka,
      plate: 'B 4521 KZR',
      mileage: 8450,
      lastService: dayIn(-12),
    }),
    ...seeded(ENGINES.unproven, PEOPLE.budi, {
      id: MOTORS.budisSora,
      plate: 'B 6178 TOA',
      mileage: 31_200,
      lastService: dayIn(-96),
    }),
    ...seeded('LM11E1000303', PEOPLE.dewi, {
      id: MOTORS.dewisLumo,
      insuredUntil: dayIn(14),
      plate: 'D 3390 ADL',
      mileage: 12_900,
      lastService: dayIn(-60),
    }),
    ...seeded(ENGINES.somebodyElses, PEOPLE.rina, {
      id: MOTORS.rinasNara,
      insuredUntil: dayIn(380),
      plate: 'L 2745 PQ',
      mileage: 19_750,
      lastService: dayIn(-20),
    }),
  ]
})

scenario('many-motors', 'Budi has fifty motorcycles', (world) => {
  const bought = clock.stamp()
  world.motors = Array.from({ length: 50 }, (_, index) => {
    const model = MODELS[index % MODELS.length] as Model
    return {
      id: newId(),
      owner: PEOPLE.budi,
      engine: `MM10E${String(7_000_000 + index)}`,
      model,
      year: thisYear() - (index % 3),
      paint: PAINTS[index % PAINTS.length] as Paint,
      plate: `B ${1001 + index} KZT`,
      mileage: 1500 + index * 730,
      paperUntil: '',
      lastService: dayIn(-2 * index),
      batteries: batteriesOf(model.batteries && ['10000ABC0001']),
      addedAt: bought,
    }
  })
})

export const motorsOf = (person: Person) => state.motors.filter(({ owner }) => owner === person.id)

/** The person's own motorcycle, by its id or engine number. Anybody else's doesn't exist for them. */
export function ownMotor(person: Person, given: { id?: unknown; engine?: unknown }): Motor {
  const engine = String(given.engine ?? '').toUpperCase()
  const found = motorsOf(person).find((motor) => (given.id ? motor.id === Number(given.id) : motor.engine === engine))
  if (!found) throw refuseFor('NOT_FOUND', 'Motor tidak ditemukan')
  return found
}

/** Whether it is still theirs: nobody pays for a motorcycle that they gave away meanwhile. */
export const isStillOwn = ({ person, motor }: { person: number; motor: number }) =>
  state.motors.some(({ id, owner }) => id === motor && owner === person)

/** Its owner has shown to know the frame number, or no records hold one: then nothing is left to be asked for. */
export const isProven = ({ sale, engine }: Motor) => Boolean(sale) || !saleByEngine(engine)

export function motorRecord(motor: Motor): MotorRecord {
  const { model, sale, batteries } = motor
  return {
    id: motor.id,
    engine_number: motor.engine,
    vehicle_number: motor.plate,
    type: model.name,
    motor_type_id: model.id,
    motor_unit_id: Math.floor(model.id / 100),
    series: model.series,
    '3_digit_code': typeRecord(model).digit_code_3,
    assembly_year: motor.year,
    purchase_date: sale?.bought,
    mileage: motor.mileage,
    stnk_date: motor.paperUntil,
    image: motorPicture(model, motor.paint),
    pa_insurance_date: motor.insuredUntil,
    is_cross_md: sale && isOtherDealers(sale) ? 1 : 0,
    is_validate: isProven(motor) ? 1 : 0,
    is_prepopulated: sale ? 1 : 0,
    scan_barcode_kpb: sale ? 1 : 0,
    contract_service: [],
    is_PDI_checked: sale ? 1 : 0,
    svc_book_url: ownAddress(`/pages/manual/${model.series.toLowerCase()}`),
    ...(model.batteries && {
      IsEv: 1,
      BatterySerialID: batteries.map(({ id, serial, isPrimary }) => ({
        id,
        battery_serial_number: serial,
        is_primary: isPrimary ? 1 : 0,
      })),
      ChargerID: motor.charger,
    }),
  }
}

/** All that are in somebody's garage. */
export const registeredMotors = () => state.motors.filter(({ owner }) => owner !== NOBODY)

/** The one that somebody has proven to have. */
export const registeredMotor = (engine: unknown) =>
  registeredMotors().find((motor) => motor.sale && motor.engine === saleByEngine(engine)?.engine)

/** The one that a person means: it may be in their own garage without a proof. */
export const motorMeant = (person: Person, given: string) =>
  registeredMotor(given) ?? motorsOf(person).find(({ engine }) => engine === given)

export function takeOutOfGarage(motor: Motor) {
  motor.owner = NOBODY
  happened('ownerChanged', motor)
}
// Whoever has them can add them, also the same person with a new account.
when('accountGone', (person) => motorsOf(person).forEach(takeOutOfGarage))

/** To another person, or to a dealer. */
export function handOver(motor: Motor, owner = NOBODY) {
  const { sale, engine } = motor
  // Whoever has typed it in before has it now.
  state.motors.filter((one) => !one.sale && one.engine === engine && one.typedBy === owner).forEach(takeOutOfGarage)
  if (sale) sale.dismissed = true
  // What its former owner has paid for stays with them.
  Object.assign(motor, { owner, insuredUntil: sale && insuredUntil(sale.bought) })
  happened('ownerChanged', motor)
}

/**
 * A motorcycle is its engine: one that was deleted before is that one again, whoever proves to have it. Without a proof it is
 * so only for whoever typed it in.
 */
export function putInGarage(motor: Motor): Motor {
  const accounts = accountsOf(personById(motor.owner) as Person)
  const known = state.motors.find(
    ({ engine, sale, typedBy = 0 }) => engine === motor.engine && (sale ? motor.sale : accounts.includes(typedBy)),
  )
  const { id, mileage } = known ?? motor
  const kept = Object.assign(known ?? motor, { ...motor, id, mileage })
  if (!known) state.motors.push(kept)
  happened('ownerChanged', kept)
  return kept
}
