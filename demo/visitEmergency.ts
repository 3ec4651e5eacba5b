import type { visitEndpoints } from '@/data/endpoints/visit'
import type { BookingRecord, EmergencyRecord } from '@/data/records/booking'
import { actions } from './actions'
import { picture } from './addresses'
import { dayIn, timeNow } from './days'
import { handlers, refuse } from './define'
import { MOTORS } from './garage'
import { PEOPLE, type Person } from './people'
import { sendPush } from './push'
import { type Ratable, ratable, ratingFields } from './ratings'
import { part, state } from './state'

/** Somebody whose motorcycle has stopped on the road, and the mechanic who comes. */
interface Rescue extends Ratable {
  number: string
  person: number
  motor: number
  address: string
  /** "--" while a mechanic is looked for; 3 waits for the person, 4 is the work itself. */
  status: '--' | 0 | 1 | 2 | 3 | 4
}

declare module './state' {
  interface State {
    rescues: Rescue[]
  }
}

part('rescues', () => [
  {
    id: 6900,
    number: 'DR6900',
    person: PEOPLE.dewi,
    motor: MOTORS.dewisLumo,
    address: 'Jl. Gatot Subroto, dekat halte Semanggi',
    status: '--',
  },
])

const COSTS = { visit_price: 35_000, service_price: 25_000, sparepart_price: 45_000, total_price: 105_000 }

function record(rescue: Rescue): BookingRecord & EmergencyRecord {
  const { id, number, motor: motorId, address, status } = rescue
  const motor = state.motors.find((known) => known.id === motorId)
  const isComing = status !== '--'
  return {
    id,
    booking_number: number,
    service_number: number,
    service_status: status,
    bookingType: 'Darurat',
    book_date: dayIn(),
    time_slot: timeNow(),
    vehicle_number: motor?.plate,
    motorcycle_type: motor?.model.name,
    address,
    notes: 'Berhenti di bahu jalan, lampu hazard menyala',
    emergency_service_item: { item_name: 'Ban bocor' },
    emergency_service_item_notes: 'Ban belakang kempis setelah melewati lubang',
    ...(isComing && {
      mechanic: { mechanic_name: 'Dimas Saputra', phone_number: '081155500077', photo: picture('avatar-mechanic') },
      mechanic_vehicle_number: 'B 3310 TRV',
      estimated_in_minutes: Math.max(0, 15 - Number(status) * 5),
    }),
    ...(status === 4 && {
      ...COSTS,
      ...ratingFields(rescue),
      isRated: rescue.rating ? 1 : 0,
      isSurvey: state.rewarded.has(`survey ${id}`) ? 1 : 0,
    }),
  }
}

function ownRescue(user: Person, key: unknown) {
  const found = state.rescues.find(
    ({ person, id, number }) => person === user.id && (number === key || String(id) === String(key)),
  )
  if (!found) throw refuse('Layanan darurat tidak ditemukan')
  return found
}

ratable.roadside = (user, key) =>
  state.rescues.find(
    ({ person, id, number, status }) => person === user.id && status === 4 && (number === key || String(id) === key),
  )

export const emergencyDetailHandlers = handlers<typeof visitEndpoints>({
  getEmergencyBookingDetail: ({ user, suffix }) => record(ownRescue(user, suffix[0])),

  postCheckinEmergency: ({ user, body }) => {
    const rescue = ownRescue(user, body.service_id)
    if (rescue.status !== 3) throw refuse('Mekanik belum tiba di lokasimu')
    rescue.status = 4
    return null
  },
})

const STEPS = {
  '--': { label: 'Send a mechanic', next: 1, title: 'Mekanik ditemukan' },
  1: { label: 'Set out', next: 2, title: 'Mekanik dalam perjalanan' },
  2: { label: 'Arrive', next: 3, title: 'Mekanik sudah tiba' },
} as const

actions('Help on the road', () =>
  state.rescues.map((rescue) => {
    const step = STEPS[rescue.status as keyof typeof STEPS]
    const run = () => {
      rescue.status = step.next
      sendPush(
        {
          title: step.title,
          body: 'Lihat detail layanan daruratmu.',
          data: { navigate: 'BookingDetail', navigateParams: { id: rescue.number, type: 'darurat' } },
        },
        { person: rescue.person },
      )
    }
    return { title: rescue.number, about: rescue.address, actions: step ? [{ label: step.label, run }] : [] }
  }),
)
