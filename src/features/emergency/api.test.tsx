import { act, renderHook, waitFor } from '@testing-library/react'
import { FETCH } from '@/data/fetch'
import { emergencyStatus } from '@/helpers/enums'
import { AppProviders } from '../../../scripts/jest/AppProviders'
import { confirmCheckin, currentServiceId, useServiceQuery } from './api'

jest.mock('@/data/queries/useAuthRedux', () => ({ useAuthRedux: () => ({ isLogin: true }) }))

test('while the backend says nothing, the known service stays in sight, and a confirmed arrival counts', async () => {
  const service = { id: 57, status: emergencyStatus.MECHANIC_CHECK_IN }
  const known = { service, mechanic: { phone: '081155500077' } }
  const answer = jest.spyOn(FETCH, 'getEmergencyBookingDetail').mockResolvedValue({ status: 1, data: known } as never)
  const look = renderHook(() => useServiceQuery(57), { wrapper: AppProviders })
  await waitFor(() => expect(look.result.current.data).toEqual(known))
  look.unmount()
  expect(currentServiceId()).toBe(57)

  answer.mockRejectedValue({ status: 0 })
  jest.spyOn(FETCH, 'confirmCheckin').mockResolvedValue({ status: 1, data: null })

  const { result } = renderHook(() => useServiceQuery(57), { wrapper: AppProviders })
  await waitFor(() => expect(result.current.error).toBeTruthy())
  expect(result.current.data).toEqual(known)

  await act(() => confirmCheckin(57))
  await waitFor(() => expect(result.current.data?.service?.status).toBe(emergencyStatus.USER_CHECK_IN))
  expect(renderHook(() => useServiceQuery(58), { wrapper: AppProviders }).result.current.data).toBeUndefined()
})
