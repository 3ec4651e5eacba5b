import type { EventRecord, EventTestRideBody, EventTestRideMotorcycle } from '@/data/records/events'
import { registrationId } from '../rules'

type Id = number | string

/** An event as the check-in answered it, with what is to be said about it. */
export interface EventCheckinRecord extends EventRecord {
  title?: string
  msg?: string
  voucherAvailable?: Id
}

declare module '@/data/store/userFlow' {
  interface UserFlow {
    /** Where a test ride is being booked. */
    eventCheckinData?: EventCheckinRecord
    /** The ticket to be shown, as text. */
    eventTicketData?: string
  }
}

const listed = (list?: unknown[]) =>
  (list?.[0] as EventTestRideMotorcycle | undefined)?.id ? (list as EventTestRideMotorcycle[]) : undefined

/** What can be ridden: what the person chose, else what the event offers. Bare codes are no motorcycles. */
export const rideMotorcycles = (event: EventRecord): EventTestRideMotorcycle[] =>
  listed(event.riding_test_motorcycle_selected) ?? listed(event.riding_test_motorcycle) ?? []

/** What a test ride's ticket is good for: its own motorcycles, else all that the person chose. */
export const ticketMotorcycles = (ticket: EventRecord): EventTestRideMotorcycle[] =>
  listed(ticket.riding_test_motorcycle) ?? listed(ticket.riding_test_motorcycle_selected) ?? []

/** Whoever chose a test ride goes on with it after the check-in. */
export const leadsToRide = (event?: EventRecord | null) =>
  Boolean(event?.riding_test_motorcycle_selected && rideMotorcycles(event).length)

interface Said {
  title?: string
  msg?: string
  voucherAvailable?: Id
}

export const isVoucher = (flag?: Id) => Number(flag) === 1

/** What a check-in says when its answer has no words of its own. */
export const welcomeTexts = (hasVoucher?: boolean) =>
  hasVoucher
    ? {
        title: 'Scan Event Berhasil dan Bonus Voucher',
        description:
          'Selamat! Kamu berhasil masuk ke dalam event dan mendapatkan voucher baru. Yuk! Cek voucher barumu sekarang.',
      }
    : {
        title: 'Scan Event Berhasil',
        description: 'Selamat! Kamu berhasil masuk ke dalam event. Silahkan menikmati event yang sedang berjalan.',
      }

/** What the page after a booked test ride says: the answer's own words when they are whole, else the check-in's. */
export function rideBooked(answer: Said, record: EventCheckinRecord) {
  const isWhole = answer.title && answer.msg && answer.voucherAvailable && answer.voucherAvailable !== '0'
  const { title, msg, voucherAvailable } = isWhole ? answer : record
  const welcome = welcomeTexts(isVoucher(record.voucherAvailable))
  return {
    title: title || welcome.title,
    description: msg || welcome.description,
    hasVoucher: isVoucher(voucherAvailable),
  }
}

interface RideForm {
  name: string
  handphone: string
  city?: { city_id?: Id; id?: Id }
  district?: { id?: Id }
}

export const rideBody = (record: EventCheckinRecord, form: RideForm, book_date: string): EventTestRideBody => ({
  event_registration_id: registrationId(record),
  regional_id: record.regional_id || record.riding_test_motorcycle_selected?.[0]?.regional_id,
  city_id: form.city?.city_id || form.city?.id,
  subdistrict_id: form.district?.id,
  name: form.name,
  handphone: form.handphone,
  riding_test: {
    torve_id: null,
    book_date,
    // Some answers write fractions of a second.
    shift: [record.start_time, record.end_time].map((time) => time?.slice(0, 5) ?? '').join('-'),
  },
})
