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
