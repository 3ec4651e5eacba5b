import { renderHook, waitFor } from '@testing-library/react'
import { Provider } from 'react-redux'
import { RodanaQueryProvider, rodanaQueryClient } from '@/data/queryClient'
import { bookingService } from '@/data/services/bookingService'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { BookingStatus } from '@/helpers/enums'
import { BOOKINGS, moveOn, ownBooking } from '../../../../demo/bookingState'
import { PEOPLE, type Person, personById } from '../../../../demo/people'
import { reset } from '../../../../demo/state'
import { connectApp, tokenOf } from '../../../../demo/testing'
import { useVisitQuery } from './visit'

const LIST = ['upcomingBooking']

test('the list of what is under way asks again once a page knows more than it', async () => {
  reset()
  connectApp()
  await userAction.setToken(tokenOf('budi'), true)
  rodanaQueryClient.setQueryData(LIST, await bookingService.getUpcomingBooking())
  const isBehind = () => rodanaQueryClient.getQueryState(LIST)?.isInvalidated
  const booking = ownBooking(personById(PEOPLE.budi) as Person, BOOKINGS.budisNext)

  const { result } = renderHook(() => useVisitQuery({ id: booking.number, kind: 'booking' }), {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <RodanaQueryProvider>{children}</RodanaQueryProvider>
      </Provider>
    ),
  })
  await waitFor(() => expect(result.current.data?.status).toBe(BookingStatus.BOOKED))
  expect(isBehind()).toBe(false)

  moveOn(booking, BookingStatus.IN_SERVICE)
  await result.current.refetch()
  expect(isBehind()).toBe(true)
})
