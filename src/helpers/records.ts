import { edition } from '@editions'
import orcFinder, { cleaningNikNumber, type KtpOcrResult, type OcrTextBlock } from './idCard'
import { isEmpty } from './lists'
import { normalizeBoolean } from './params'

// Records shaped for the service booking, the analytics events and the two scanners.

type Fields = Record<string, unknown>
type Maybe<T> = T | null | undefined

// Booking

export interface BookingForm {
  torveSelected?: Maybe<object>
  schedule?: Maybe<{ date?: unknown; time?: unknown }>
  category?: unknown
  categorySelected?: unknown
  bookingType?: Maybe<{ id?: unknown }>
}

/** The first page of the booking form: a workshop and a time, at home also the address. */
export function bookingFormValidationTab1(booking: Maybe<BookingForm>, address: unknown): boolean {
  const isHome = booking?.bookingType?.id === 'home'
  return !isEmpty(booking?.torveSelected) && !isEmpty(booking?.schedule?.time) && !(isHome && isEmpty(address))
}

/** The second page: the mileage (or the list of chosen services) and the kind of service. */
export function bookingFormValidationTab2(booking: Maybe<BookingForm>, _address: unknown, filled: unknown): boolean {
  return !isEmpty(filled) && !isEmpty(booking?.categorySelected ?? booking?.category)
}

export function bookingFormValidation(booking: Maybe<BookingForm>, address: unknown, filled: unknown): boolean {
  return bookingFormValidationTab1(booking, address) && bookingFormValidationTab2(booking, address, filled)
}

export interface ServiceRecord {
  id?: number | string | null
  name?: string | null
  service?: Maybe<{ group_id?: number | string | null }>
}

/** The service entries of the older booking request. */
export function createServiceSelection<S extends ServiceRecord>(selection: {
  categorySelected?: Maybe<S[]>
  category?: Maybe<string>
  categoryRecommendationId?: Maybe<number | string>
  categoryRecommendationData?: Maybe<{ name?: string }>
}) {
  return (selection.categorySelected ?? []).map((service) =>
    selection.category === 'Regular'
      ? {
          ...service,
          service_group_id: selection.categoryRecommendationId ?? null,
          service_group_name: selection.categoryRecommendationData?.name ?? null,
          service_id: service.id ?? null,
          service_name: service.name ?? null,
        }
      : { ...service, service_group_id: service.service?.group_id ?? null, service_id: service.id },
  )
}

/** The chosen services as the booking request takes them. */
export function createServiceSelection_v2<S extends ServiceRecord>(
  booking: Maybe<{ regularServiceSelected?: Maybe<S[]>; otherServiceSelected?: Maybe<S[]> }>,
) {
  const entry = (service: S, groupId: number | string | null) => ({
    ...service,
    service_group_id: groupId,
    service_group_name: null,
    service_id: service.id ?? null,
    service_name: service.name ?? null,
  })
  return {
    general: (booking?.regularServiceSelected ?? []).map((service) => entry(service, null)),
    other: (booking?.otherServiceSelected ?? []).map((service) => entry(service, service.service?.group_id ?? null)),
  }
}

export interface BookingInProgress {
  id?: unknown
  booking_id?: unknown
  contractSvcPackageSelected?: Maybe<{ id?: unknown }>
  motorSelected?: Maybe<object>
  kpbSelected?: unknown
  schedule?: Maybe<{ date?: unknown; time?: unknown }>
  torveSelected?: Maybe<object>
}

export interface CreatedBooking {
  id?: unknown
  booking_id?: unknown
  kpb?: unknown
  vehicle?: Maybe<{ id?: unknown; engine_number?: unknown; motor_unit_id?: unknown; motor_type_id?: unknown }>
  booking_detail?: Maybe<{ torve_id?: unknown; regional_id?: unknown; time_slot?: unknown }>
}

const orNull = <T>(value: T) => (isEmpty(value) ? null : value) as NonNullable<T> | null

const without = (record: Maybe<object>, names: string[]) =>
  record ? Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name))) : null

/** The base record with the booking's data, for the requests about the vouchers of a service. */
export function generateParamForH2<B extends object>(
  base: B,
  booking: Maybe<BookingInProgress>,
  detail?: Maybe<CreatedBooking>,
  isCreated = false,
) {
  const packageId = orNull(booking?.contractSvcPackageSelected?.id)
  if (isCreated) {
    const { vehicle, booking_detail: place } = detail ?? {}
    return {
      ...base,
      data: {
        contract_service_package_id: packageId,
        engine_number: orNull(vehicle?.engine_number),
        time_slot: orNull(place?.time_slot),
        kpb_data: orNull(detail?.kpb),
        motor_data: {
          id: orNull(vehicle?.id),
          motor_unit_id: orNull(vehicle?.motor_unit_id),
          motor_type_id: orNull(vehicle?.motor_type_id),
          engine_number: orNull(vehicle?.engine_number),
        },
        torve_data: { id: orNull(place?.torve_id), regional_id: orNull(place?.regional_id) },
        booking_id: orNull(detail?.id) ?? orNull(detail?.booking_id),
      },
    }
  }
  const time = booking?.schedule?.time as Maybe<{ time?: unknown }>
  return {
    ...base,
    data: {
      contract_service_package_id: packageId,
      engine_number: orNull((booking?.motorSelected as Maybe<Fields>)?.engine_number),
      time_slot: orNull(time?.time),
      kpb_data: orNull(booking?.kpbSelected),
      motor_data: orNull(without(booking?.motorSelected, ['contract_service'])),
      torve_data: orNull(without(booking?.torveSelected, ['schedule', 'image', 'rating'])),
      purchase_date: orNull(booking?.schedule?.date),
      booking_id: orNull(booking?.id) ?? orNull(booking?.booking_id),
    },
  }
}

export type BookingPaymentParams = ReturnType<typeof generateParamForH2>

// Analytics

/** Leaves out the fields that the source lacks. */
const present = (fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined && value !== null))

const text = (value: unknown) => (value === undefined || value === null ? '' : String(value))
const textOrNone = (value: unknown) => (value === undefined || value === null ? undefined : String(value))
const yesNo = (value: unknown) => (normalizeBoolean(value) ? 'yes' : 'no')

/** The event properties of a product in the motorcycle list. */
export function motorDataFA(item: Maybe<object>): Fields {
  const motor = (item ?? {}) as Fields
  return present({
    product_variant_id: textOrNone(motor.product_variant_id),
    price: textOrNone(motor.price),
    category: textOrNone(motor.category),
    name: textOrNone(motor.name),
    is_riding_test: yesNo(motor.is_riding_test),
    is_recommendation: yesNo(motor.is_recommendation),
    is_new_product: yesNo(motor.is_new_product),
  })
}

/** The event properties of a product's detail. */
export function motorDataDetailFA(detail: Maybe<object>): Fields {
  const motor = (detail ?? {}) as Fields
  return present({
    vtk_sku: motor.vtk_sku,
    vtk_sku_id: motor.vtk_sku_id,
    md_sku_id: motor.md_sku_id ?? motor.vtk_sku_id,
    city_id: motor.city_id,
    id: motor.id,
    product_category: motor.product_category,
    product_category_id: motor.product_category_id,
    otr_price: motor.otr_price,
    product_unit: motor.product_unit,
    name: motor.type,
  })
}

export interface MotorAnalyticsRecord {
  id: string
  varian_id: string
  color_id: string
  vtk_sku: string
  vtk_sku_id: string
  city_id: string
  otr_price: string
  product_category_id: string
}

/** The event properties of the motorcycle and colour chosen in the catalogue. */
export function motorDataAnalytics(
  catalogue: Maybe<{ motorSelected?: Maybe<object>; colorSelected?: Maybe<object> }>,
): MotorAnalyticsRecord {
  const motor = (catalogue?.motorSelected ?? {}) as Fields
  const color = (catalogue?.colorSelected ?? {}) as Fields
  return {
    id: text(motor.id),
    varian_id: text(motor.variant_id),
    color_id: text(color.id),
    vtk_sku: text(color.vtk_sku),
    vtk_sku_id: text(color.vtk_sku_id),
    city_id: text(color.city_id),
    otr_price: text(color.otr_price),
    product_category_id: text(color.product_category_id),
  }
}

/** The event properties of an order on credit. */
export function motorDataAnalyticsJorf(selection: Maybe<{ product_color?: Maybe<object> }>) {
  const color = (selection?.product_color ?? {}) as Fields
  return {
    varian_id: text(color.product_variant_id),
    color_id: text(color.color_id),
    ...present({ vtk_sku: textOrNone(color.vtk_sku) }),
    vtk_sku_id: text(color.vtk_sku_id),
    city_id: text(color.city_id),
    otr_price: text(color.otr_price),
    product_category_id: text(color.product_category_id),
    buying_method: 'KREDIT_JORF',
  }
}

// Scanners

/** Whether a scanned text has the form of the edition's authenticity codes. */
export function matchQRQtrust(code: Maybe<string>, { uniqueName, qtrustUrl } = edition): boolean {
  const scanned = (code ?? '').toLowerCase()
  if (uniqueName === 'qkl') {
    const address = `${qtrustUrl.toLowerCase()}/`
    return scanned.startsWith(address) && /^[a-z0-9]{32}$/.test(scanned.slice(address.length))
  }
  if (uniqueName === 'pelu') return /^[123]a\d{6}/.test(scanned)
  return uniqueName === 'sorbek' && /^qrcmg\d{10}$/.test(scanned)
}

/** The identity card in a camera frame, or null while its number can't be read. */
export function getOcrResultFromCamera(blocks: unknown): (KtpOcrResult & { nik: string }) | null {
  if (!Array.isArray(blocks)) return null
  const frame = blocks as OcrTextBlock[]
  const label = frame.findIndex(({ value }) => value.includes('NIK'))
  if (label < 0) return null
  const beside = [frame[label - 1], frame[label + 1]].flatMap((block) => block?.value ?? [])
  const number = beside.find(({ length }) => length === 16 || length === 17)?.replace(':', '')
  return number?.length === 16 ? { ...orcFinder(frame), nik: cleaningNikNumber(number) } : null
}
