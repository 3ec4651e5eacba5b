import type {
  CatalogCity,
  CatalogProvince,
  DpChoice,
  MotorCatalogProduct,
  MotorColorVariant,
  TenorChoice,
} from './catalogue'
import type { TorveRecord } from './finder'

type Id = number | string

/** Hours at which a workshop offers test rides: "08:00-10:00". */
export interface RidingTestShift {
  id: Id
  shift: string
}

/** A booked test ride with all there is to know before going there. */
export interface RidingTestRecord {
  book_date?: string
  shift?: string
  lead_param?: { photo_url?: string; type?: string }
  workshop?: { name?: string; address?: string; phone_number?: string; sms?: string; email?: string }
  /** Opens the motorcycle's page. */
  callback_data?: { variant_id?: Id; reference_id?: Id }
}

/** The test ride that a motorcycle order carries. */
export interface OrderedRidingTest {
  book_date?: string
  shift?: string
  status?: string
  notes?: string
}

/** A test ride that is being booked. Choosing another workshop or day empties what depends on it. */
export interface PendingRidingTest {
  province?: CatalogProvince | null
  city?: CatalogCity | null
  motor?: MotorCatalogProduct | null
  color?: MotorColorVariant | null
  qty?: number
  torve?: TorveRecord | null
  /** "YYYY-MM-DD" */
  date?: string | null
  /** A text when the shifts could not be loaded. */
  timeLists?: RidingTestShift[] | string | null
  time?: RidingTestShift | null
  district?: { id: Id; name: string } | null
  dp?: DpChoice | null
  tenor?: TenorChoice | null
}
