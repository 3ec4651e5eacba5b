import { renderHook, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { RodanaQueryProvider } from '@/data/queries/queryClient'
import { store } from '@/data/store'
import { locationPickerAction, userAction } from '@/data/store/actions'
import { reset } from '../../../demo/server/state'
import { connectApp, tokenOf } from '../../../demo/server/testing'
import { PEOPLE } from '../../../demo/world/people'
import { useSearchAPI } from './api'

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <RodanaQueryProvider>{children}</RodanaQueryProvider>
  </Provider>
)

test('what can be found in a new region is downloaded once, and found at the first try', async () => {
  reset()
  connectApp()
  const backend = globalThis.fetch
  const asked: string[] = []
  globalThis.fetch = (address, init) => {
    asked.push(String(address))
    return backend(address, init)
  }
  await userAction.setToken(tokenOf('budi'), true)
  await userAction.set({ profile: { id: PEOPLE.budi } })
  locationPickerAction.set({ data: { region: { regional_id: 1, references_id: 2 } } })

  const { result } = renderHook(() => useSearchAPI({ keyword: 'torve' }), { wrapper })
  await waitFor(() => expect(result.current.data?.items.length).toBeGreaterThan(0))
  expect(asked.filter((address) => address.includes('advanceSearchAll'))).toHaveLength(1)
})
