import type { EventPlacedOrder, EventVisitorBody } from '@/data/records/events'
import type { ProfileRecord } from '@/data/records/profile/profile'
import type { EventVisitorEntry } from '../params'

/** One entry a ticket. The first is the person who orders, with what the profile knows. */
export function visitorsOf(
  order?: Partial<EventPlacedOrder> | null,
  person?: ProfileRecord | null,
): EventVisitorEntry[] {
  const { name, phone_number: phone, email, profile } = person ?? {}
  const known = { name, phone, email, ktp: profile?.id_number, dob: profile?.dob, isOrderer: true }
  return (order?.visitors ?? []).map(({ visitor_id: visitorId }, at) => ({ visitorId, ...(at === 0 && known) }))
}

/** An entry as the backend takes it: of a child it gets no more than it asks for. */
export function visitorBody(entry: EventVisitorEntry): EventVisitorBody {
  const { visitorId: visitor_id, name = '', dob = '', phone: phone_number, email, ktp: id_number } = entry
  if (entry.isChild) return { visitor_id, name, dob, is_child: 1 }
  return { visitor_id, name, dob, is_child: 0, phone_number, email, id_number }
}

/** What the form hands back. */
export function savedEntry(values: EventVisitorEntry, isChild: boolean, isOrderer: boolean): EventVisitorEntry {
  if (!isChild) return { ...values, isChild: false, isOrderer, isCompleted: true }
  const { name, dob, visitorId } = values
  return { name, dob, visitorId, isChild: true, isOrderer, isCompleted: true }
}
