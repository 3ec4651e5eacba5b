import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { type Content, FETCH } from '@/data/fetch'

const QUIETLY = { showLoading: false }

export const checkIn = (scan: Content<'checkInEvent'>) => FETCH.checkInEvent(QUIETLY, scan)
/** The partner's page registers whoever has scanned its code. */
export const findPartnerPage = (url: string) => FETCH.checkInEventZazuz(QUIETLY, { url })

/** The motorcycles behind an event's codes. */
export const useRideMotorsQuery = (riding_test_motorcycle: (number | string)[]) =>
  useQuery({
    queryKey: ['ridingTestMotor', riding_test_motorcycle],
    queryFn: async () => (await FETCH.ridingTestMotor({}, { riding_test_motorcycle })).data ?? [],
    enabled: riding_test_motorcycle.length > 0,
    placeholderData: keepPreviousData,
  })

export const bookRide = (ride: Content<'saveEventRegisteredTestRide'>) => FETCH.saveEventRegisteredTestRide({}, ride)
/** The code that lets somebody ride. */
export const getRideTicket = (rides: Content<'generateQrEventTestRide'>) => FETCH.generateQrEventTestRide({}, rides)
