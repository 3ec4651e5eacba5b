import { act, renderHook, waitFor } from '@testing-library/react'
import { RodanaQueryProvider } from '@/data/queries/queryClient'
import { readPosition } from '@/device/maps/position'
import { requestPermissions } from '@/device/system/permissions'
import { useGeolocationQuery } from './geolocation'

jest.mock('@/device/maps/position', () => ({ readPosition: jest.fn(), geoLocation: {} }))

it('asks for the position only once the user has agreed', async () => {
  const position = { coords: { latitude: -6.2, longitude: 106.8 }, timestamp: 1 }
  jest.mocked(readPosition).mockResolvedValue(position)
  jest.spyOn(requestPermissions, 'checkGeoLocationPermissions').mockResolvedValue('denied')
  jest.spyOn(requestPermissions, 'requestGeoLocationPermissions').mockResolvedValue(true)
  const { result } = renderHook(() => useGeolocationQuery(), { wrapper: RodanaQueryProvider })
  await act(async () => {})
  expect([result.current.hasPermission, jest.mocked(readPosition).mock.calls]).toEqual([false, []])
  await act(() => result.current.requestPermission())
  await waitFor(() => expect(result.current.data).toEqual(position))
})
