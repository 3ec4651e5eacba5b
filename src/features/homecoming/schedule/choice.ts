import type { MbbvScheduleLists } from '../api/trips'
import { createScheduleFilteredList, type QuotaTrip } from '../rules/trips'

/** The chosen trips, by their codes; empty when none is chosen. */
export interface RouteChoice {
  first: string
  second: string
  /** There and back. */
  multiTrip: boolean
}

export const NO_CHOICE: RouteChoice = { first: '', second: '', multiTrip: false }

type Lists = MbbvScheduleLists | undefined

const isFree = ({ isQuotaEmpty }: QuotaTrip) => !isQuotaEmpty

/** Both lists, with what is left on each trip one way or for a round trip. */
export const tripsFor = (lists: Lists, multiTrip: boolean, isEligible: boolean) => ({
  departures: createScheduleFilteredList(lists?.firstListSchedule, multiTrip, isEligible) ?? [],
  returns: createScheduleFilteredList(lists?.secondListSchedule, multiTrip, isEligible) ?? [],
})

/** Whether anybody can still be taken along, in any way: extra seats count for those who may use them. */
export function hasSeats(lists: Lists, isEligible: boolean): boolean {
  const views = [false, true].flatMap((multiTrip) => {
    const { departures, returns } = tripsFor(lists, multiTrip, isEligible)
    return [...departures, ...returns]
  })
  return views.some((trip) => !trip.isRegularQuotaEmpty || (isEligible && !trip.isExtraQuotaEmpty))
}

const canTravel = (lists: Lists, multiTrip: boolean, isEligible: boolean) => {
  const { departures, returns } = tripsFor(lists, multiTrip, isEligible)
  return departures.some(isFree) && (!multiTrip || returns.some(isFree))
}

/** What can be had of a choice: where nobody can go one way any more, it is a round trip, and no full trip stays chosen. */
export function possibleChoice(choice: RouteChoice, lists: Lists, isEligible: boolean): RouteChoice {
  if (!lists?.firstListSchedule.length) return choice
  const multiTrip = choice.multiTrip || !canTravel(lists, false, isEligible)
  const { departures, returns } = tripsFor(lists, multiTrip, isEligible)
  const keep = (key: string, trips: QuotaTrip[]) => (trips.some((trip) => trip.key === key && isFree(trip)) ? key : '')
  return { multiTrip, first: keep(choice.first, departures), second: multiTrip ? keep(choice.second, returns) : '' }
}

/** The choice with the other kind of trip; nothing when that is sold out. */
export function otherWay(choice: RouteChoice, lists: Lists, isEligible: boolean): RouteChoice | undefined {
  const multiTrip = !choice.multiTrip
  return canTravel(lists, multiTrip, isEligible) ? { ...choice, second: '', multiTrip } : undefined
}
