import type { HomeService, LocationType, RecommendationEntry, ServiceItem, TimeSlot } from '@/data/records/booking'
import type { KpbCoupon } from '@/data/records/coupon'
import type { TorveRecord } from '@/data/records/finder'
import type { ContractServicePackage } from '@/data/records/packages'
import type { BookingDraft, BookingState } from '@/data/store/booking'
import { BookingTypeCode, BookingTypeId } from '@/helpers/enums'
import { canRenderLoop, isSameId } from '@/helpers/lists'
import { bookingFormValidationTab1, bookingFormValidationTab2 } from '@/helpers/trade/bookings'
import type { ServiceQuestion } from '../api/services'
import { isHomeBooking } from './places'
import { dayOf, slotOf } from './schedule'

/*
 * Each choice on the booking form, as the change that it makes to the booking in progress. What depends on a choice goes
 * with it: another workshop has other times, and does other things.
 */

type Change = Partial<BookingState>

const NO_SERVICES = {
  category: null,
  categorySelected: null,
  regularServiceSelected: null,
  otherServiceSelected: null,
}
const NO_TIME = { schedule: { date: null, time: null } }

const EMPTY_DRAFT: Required<BookingDraft> = {
  torveSelected: null,
  contractSvcPackageSelected: null,
  homeService: null,
  ...NO_TIME,
  ...NO_SERVICES,
}

const DRAFTED = Object.keys(EMPTY_DRAFT) as (keyof BookingDraft)[]
const draftOf = (booking: BookingState) =>
  Object.fromEntries(DRAFTED.map((field) => [field, booking[field]])) as unknown as BookingDraft

/** What was chosen for the other kind of place comes back; what was chosen for this one waits there. */
export function choosePlace(booking: BookingState, place: LocationType): Change {
  if (isHomeBooking(booking) === (place.id === BookingTypeId.HOME)) return {}
  return { bookingType: place, ...EMPTY_DRAFT, ...booking.otherDraft, otherDraft: draftOf(booking) }
}

/** A package is good at its own workshops only. */
export const choosePackage = (contractSvcPackageSelected: ContractServicePackage): Change => ({
  ...EMPTY_DRAFT,
  contractSvcPackageSelected,
})

/** Whether a workshop drives that far is checked when it is chosen, so it is chosen again. */
export const chooseAddress = (given: Omit<HomeService, 'addressDetail'>): Change => ({
  torveSelected: null,
  ...NO_TIME,
  ...NO_SERVICES,
  homeService: {
    ...given,
    addressDetail: [[given.label, given.address].filter(Boolean).join(' - '), given.note].filter(Boolean).join(' | '),
  },
})

/** Whoever looked at others and stays with the same one keeps what was chosen there. */
export const chooseWorkshop = (booking: BookingState, torveSelected: TorveRecord): Change => ({
  torveSelected,
  ...(!isSameId(booking.torveSelected?.id, torveSelected.id) && { ...NO_TIME, ...NO_SERVICES }),
})

/** One day is looked at at a time: the other kind of place starts afresh. */
export const chooseDay = ({ otherDraft }: BookingState, date: string): Change => ({
  schedule: { date, time: null },
  ...(otherDraft && { otherDraft: { ...otherDraft, ...NO_TIME, ...NO_SERVICES } }),
})

export const chooseSlot = ({ schedule }: BookingState, time: TimeSlot | null): Change => ({
  schedule: { date: schedule?.date, time },
})

type Services = ServiceItem[] | null

export const chooseServices = (regular: Services, other: Services) => ({
  category: 'Regular',
  regularServiceSelected: regular,
  otherServiceSelected: other,
  categorySelected: [...(regular ?? []), ...(other ?? [])],
})

/** What a prepaid package consists of: the first entry of the services that the workshop names for it. */
export function contractServiceAutoSelectPackage(entries?: RecommendationEntry[] | null): Services {
  const { service, ...package_meta } = entries?.[0] ?? {}
  return canRenderLoop(service) ? (service as ServiceItem[]).map((item) => ({ ...item, package_meta })) : null
}

/** The kind of coupon that the lists of services are asked for with. */
const getKpbTypeForServiceCategory = (coupon?: KpbCoupon | null): string | null => coupon?.type ?? null

/** The prepaid package, unless its last day comes before the chosen one. */
export const packageOf = ({ contractSvcPackageSelected: held, schedule }: Partial<BookingState>) =>
  held?.expired_at && schedule?.date && schedule.date > dayOf(held.expired_at) ? null : held

/** What a workshop's services are asked for with, once a time there is chosen. */
export function questionOf(
  booking: BookingState,
  mileage: string,
  coupon?: KpbCoupon | null,
): ServiceQuestion | undefined {
  const { motorSelected: motor, torveSelected: torve, schedule } = booking
  if (!motor || !torve?.id || !slotOf(schedule)?.time) return undefined
  return {
    engine_number: motor.engine_number,
    motor_type_id: motor.motor_type_id ?? null,
    mileage,
    torve_id: torve.id,
    booking_type: isHomeBooking(booking) ? BookingTypeCode.HOME : BookingTypeCode.WORKSHOP,
    kpb_type: getKpbTypeForServiceCategory(coupon),
    ...(!coupon && { contract_service_code: packageOf(booking)?.package_code ?? null }),
  }
}

/** A tool that reads the engine's own record; some workshops have it, for some motorcycles. */
export const offersVur = (torve?: TorveRecord | null): boolean =>
  [torve?.torve_vur, torve?.motorcycle_vur].every((flag) => Boolean(Number.parseInt(String(flag ?? 0), 10)))

const WARRANTY_ISSUE = 'Cek Klaim Garansi'
const VUR_ISSUE = 'Cek kondisi KRS-TX menggunakan VUR'

/** The complaint that a form begins with. */
export const firstIssue = (isClaimWarranty?: boolean): string => (isClaimWarranty ? WARRANTY_ISSUE : '')

/** The complaint without the line that speaks of the tool. */
export const issueWithoutVur = (issue = ''): string =>
  issue
    .split('\n')
    .filter((line) => line !== VUR_ISSUE)
    .join('\n')

export const MAX_ISSUE = 160

/** What was typed stays. Where there is no room for one line more, the ticked box alone speaks of the tool. */
export function issueWithVur(issue: string): string {
  const full = [issueWithoutVur(issue), VUR_ISSUE].filter(Boolean).join('\n')
  return full.length > MAX_ISSUE ? issue : full
}

/** Whether "Lanjut" leads on from a page of the form. */
export function isPageComplete(page: number, booking: BookingState, mileage: string): boolean {
  const { torveSelected, schedule, categorySelected, homeService } = booking
  const address = homeService?.addressDetail
  const bookingType = { id: isHomeBooking(booking) ? BookingTypeId.HOME : BookingTypeId.WORKSHOP }
  return page === 0
    ? bookingFormValidationTab1({ torveSelected, schedule: { time: slotOf(schedule)?.time }, bookingType }, address)
    : bookingFormValidationTab2({ categorySelected: categorySelected ?? [] }, address, mileage)
}
