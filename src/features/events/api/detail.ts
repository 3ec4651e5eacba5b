import { useQuery } from '@tanstack/react-query'
import type { EventRecord } from '@/data/records/events'
import { ownRegistration } from '../rules'
import { eventService } from './eventService'

type Id = number | string | null | undefined

export const EVENT_KEYS = { detail: (id: Id, isRegistered: boolean) => ['event-detail', id, { isRegistered }] }

/** The message is for developers, `msg` for whoever reads the page. */
const missing = () => Object.assign(new Error('Event data not found'), { msg: 'Event tidak ditemukan' })

/** An event as the person sees it: whoever is registered gets the registration. */
export async function fetchEventComposite(id: number | string, isRegistered = false): Promise<EventRecord> {
  if (isRegistered) return found(await eventService.getDetailRegisteredEvent(id))
  const event = await eventService.getDetailEvent(id)
  const registration = ownRegistration(event)
  return found(registration ? await eventService.getDetailRegisteredEvent(registration) : event)
}

/** An answer without data arrives as an empty record. */
function found(event: EventRecord): EventRecord {
  if (!Object.keys(event).length) throw missing()
  return event
}

export const useEventDetailQuery = (id: Id, isRegistered = false, options: { staleTime?: number } = {}) =>
  useQuery({
    ...options,
    // The newer page holds another answer under the plain key.
    queryKey: [...EVENT_KEYS.detail(id, isRegistered), 'composite'],
    queryFn: () => fetchEventComposite(id as number, isRegistered),
    enabled: Boolean(id),
  })

export const useEventDetailV2Query = (id: Id) =>
  useQuery({
    queryKey: EVENT_KEYS.detail(id, false),
    queryFn: async () => found(await eventService.getDetailEventV2(id as number)),
    enabled: Boolean(id),
  })
