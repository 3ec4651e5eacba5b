import { act, renderHook, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { RodanaQueryProvider } from '@/data/queries/queryClient'
import { useResource } from '@/data/queries/useResource'
import { store } from '@/data/store'
import { fetchAction, userAction } from '@/data/store/actions'

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <RodanaQueryProvider>{children}</RodanaQueryProvider>
  </Provider>
)

test('asks once somebody is known, for each use by itself', async () => {
  const asked = jest.fn(async () => Response.json({ status: 1, data: [7] }))
  globalThis.fetch = asked
  await userAction.setToken('token', true)
  const { result } = renderHook(
    () => [
      useResource('getAvailPromo', { query: { prefix: 'a', select: ({ data }) => data[0] } }).query,
      useResource('getAvailPromo', { query: { prefix: 'b' } }).query,
    ],
    { wrapper },
  )
  expect(asked).not.toHaveBeenCalled()
  await act(async () => {
    fetchAction.requestSuccess({ data: { id: 1 } }, 'profile', 1)
    await userAction.setProfile({ id: 1 })
  })
  await waitFor(() => expect(result.current.map(({ data }) => data)).toMatchObject([7, { data: [7] }]))
  expect(asked).toHaveBeenCalledTimes(2)
})

test('a name that nobody knows asks nothing and fails when sent', async () => {
  const ended = jest.fn()
  const { result } = renderHook(() => useResource('toString' as never, { auth: false, onFetchEnd: ended }), { wrapper })
  expect(result.current.query.fetchStatus).toBe('idle')
  await act(() => expect(result.current.mutation.mutateAsync({})).rejects.toThrow('Fetcher not found'))
  expect(ended).toHaveBeenCalledTimes(1)
})
