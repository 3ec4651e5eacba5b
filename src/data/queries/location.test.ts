import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { act, renderHook, waitFor } from '@testing-library/react'
import { createElement, type ReactNode } from 'react'
import { FETCH } from '@/data/fetch'
import { readPosition } from '@/device/maps/position'
import { requestPermissions } from '@/device/system/permissions'
import { useGeolocationQuery } from './location'
import { useCityQuery, useSubdistrictQuery } from './regions'

jest.mock('@/device/maps/position', () => ({ readPosition: jest.fn(), geoLocation: {} }))

const render = <Props, Result>(hook: (props: Props) => Result, initialProps?: Props) => {
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, staleTime: 60_000 } } })
  const wrapper = ({ children }: { children: ReactNode }) => createElement(QueryClientProvider, { client }, children)
  return renderHook(hook, { wrapper, initialProps })
}

afterEach(() => jest.restoreAllMocks())

it('asks for the cities of each province once, and for none without a province', async () => {
  const ask = jest.spyOn(FETCH, 'getCityByProvince').mockResolvedValue({ status: 1, data: [] })
  const { result, rerender } = render(useCityQuery, { province: '' })
  expect(result.current.fetchStatus).toBe('idle')
  for (const province of ['31', '32', '31']) {
    rerender({ province })
    await waitFor(() => expect(result.current.isSuccess).toBe(true))
  }
  expect(ask.mock.calls.map(([, params]) => params)).toEqual([{ province_code: '31' }, { province_code: '32' }])
})

it.each([
  ['3171', '/3171'],
  ['/3171', '/3171'],
  ['../profile', '/..%2Fprofile'],
])('asks for the districts of the city %p under %p', async (city, path) => {
  const ask = jest.spyOn(FETCH, 'getDistricByCity').mockResolvedValue({ status: 1, data: [] })
  render(useSubdistrictQuery, { city })
  await waitFor(() => expect(ask).toHaveBeenCalled())
  expect(ask.mock.calls[0]?.[2]).toBe(path)
})

it('asks for the position only once the user has agreed', async () => {
  const position = { coords: { latitude: -6.2, longitude: 106.8 }, timestamp: 1 }
  jest.mocked(readPosition).mockResolvedValue(position)
  jest.spyOn(requestPermissions, 'checkGeoLocationPermissions').mockResolvedValue('denied')
  jest.spyOn(requestPermissions, 'requestGeoLocationPermissions').mockResolvedValue(true)
  const { result } = render(() => useGeolocationQuery())
  await act(async () => {})
  expect([result.current.hasPermission, jest.mocked(readPosition).mock.calls]).toEqual([false, []])
  await act(() => result.current.requestPermission())
  await waitFor(() => expect(result.current.data).toEqual(position))
})
