import type { HomecomingSeat, MbbvBus, MbbvOrderDetail, MbbvPassenger, SeatType } from '@/data/records/homecoming'
import type { MotorRecord } from '@/data/records/motor'
import { begin, store, useAppSelector } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { calculateTimeLeftInSeconds } from '@/helpers/timeLeft'
import type { MbbvScheduleTrip } from './api/mbbvService'
import type { PassengerRecord } from './params'

type Id = number | string

/** A passenger with the chosen seat. */
export interface SeatedPassenger extends PassengerRecord {
  seatNumber?: HomecomingSeat['seat_number']
  seatId?: number | null
  busNumber?: string | null
  busName?: string | null
}

/** The bus of one way, and who sits where on it. */
interface ChosenBus extends Partial<MbbvBus> {
  passengers: SeatedPassenger[]
}

/** The order that is being registered. It lives in memory alone: it holds card numbers. */
export interface MbbvRegistrationDraft {
  is_round_trip?: 0 | 1
  trip_departure_id?: Id
  trip_return_id?: Id
  departureTrip?: MbbvScheduleTrip
  returnTrip?: MbbvScheduleTrip
  order_id?: Id
  passenger1?: PassengerRecord
  passenger2?: PassengerRecord
  /** The way to a new motorcycle leads back here. */
  homecomingSelectMotor?: boolean
  /** Chosen, but not registered yet. */
  tempMotorSelected?: MotorRecord
  tempMotorStnk?: { url?: string }
  motorData?: MotorRecord & { motor_Stnk?: { url?: string } }
  /** Of the registration in one step: the motorcycle, and the passengers as the backend takes them. */
  motorSelected?: MotorRecord
  formRegister?: MbbvPassenger[]
  /** The service voucher was taken or declined. */
  isVoucherAnswered?: boolean
  /** Until when the seats are held. */
  seatsUntil?: string
  departureBus?: ChosenBus
  returnBus?: ChosenBus
}

declare module '@/data/store/userFlow' {
  interface UserFlow {
    homecomingData?: MbbvRegistrationDraft
  }
}

const NONE: MbbvRegistrationDraft = {}

export const readDraft = () => store.getState().userFlow.homecomingData ?? NONE
export const useDraft = () => useAppSelector(({ userFlow }) => userFlow.homecomingData ?? NONE)

/** Nothing of an earlier order stays. */
export async function startDraft(homecomingData: MbbvRegistrationDraft) {
  await begin('homecoming')
  await userAction.set({ homecomingData })
}

export const changeDraft = (changes: Partial<MbbvRegistrationDraft>) =>
  userAction.set({ homecomingData: { ...readDraft(), ...changes } })

/** Seats that were held too long are anybody's again. */
export const dropLapsedSeats = async () => {
  const { seatsUntil } = readDraft()
  if (seatsUntil && calculateTimeLeftInSeconds(seatsUntil) <= 0)
    await changeDraft({ departureBus: undefined, returnBus: undefined, seatsUntil: undefined })
}

/** Passenger 1 and 2. What was just registered counts before the backend's next answer. */
export const passengersOf = ({ passenger1, passenger2 }: MbbvRegistrationDraft, order?: MbbvOrderDetail) => [
  passenger1 ?? order?.passengers?.[0],
  passenger2 ?? order?.passengers?.[1],
]

export const tripOf = (draft: MbbvRegistrationDraft, type: SeatType) =>
  type === 'return' ? draft.returnTrip : draft.departureTrip
