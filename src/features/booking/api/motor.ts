import { useQuery } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import type { TorveRecord } from '@/data/records/finder'
import type { MotorRecord } from '@/data/records/motor'
import { isRefusedFor } from '@/data/request/errors'
import { dataOrNone } from '@/data/services/answer'
import { bookingFormKeys } from './keys'

type Motor = MotorRecord | null

/** What the mechanic of the last service advises: a text, empty for nothing and "-" when it isn't known. */
export function useMechanicSuggestion(motor: Motor): string {
  const { data, isError } = useQuery({
    queryKey: bookingFormKeys.suggestion(motor?.engine_number),
    queryFn: () => FETCH.mechanicSuggestion({}, { engine_number: motor?.engine_number ?? null }),
    enabled: Boolean(motor),
  })
  return isError ? '-' : (data?.data?.mechanic_suggestion ?? '')
}

/** Whether the person holds a prepaid package for the motorcycle; undefined as long as nobody knows. */
export function useHasPackage(motor: Motor): boolean | undefined {
  const { data, error } = useQuery({
    queryKey: bookingFormKeys.packages(motor?.id),
    queryFn: () => FETCH.contractSvcUserCheckPackage({}, { motorcycle_id: motor?.id ?? null }),
    enabled: Boolean(motor),
  })
  return isRefusedFor(error, 'NOT_FOUND') ? false : data && Boolean(data.status)
}

/** The workshop that a message names; nothing where the backend knows none. */
export async function findWorkshop(workshop_id?: number | string): Promise<TorveRecord | null> {
  if (!workshop_id) return null
  return dataOrNone(FETCH.findNetworkDetail({}, { workshop_id, lat: null, lon: null }))
}

/** Refused where the account may have no further motorcycle. */
export const checkMayAdd = blocking(() => FETCH.getValidAddMotor())

/** The workshop that suits a motorcycle, when the backend knows one. */
export const suggestWorkshop = async (motor: MotorRecord) => (await FETCH.checkTorve({}, {}, String(motor.id))).data
