import { renderHook, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { RodanaQueryProvider } from '@/data/queries/queryClient'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { TipsType } from '@/helpers/enums'
import { connectApp, tokenOf } from '../../../demo/server/testing'
import { useHasTips } from './tips'

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <RodanaQueryProvider>{children}</RodanaQueryProvider>
  </Provider>
)

it('finds out by itself whether there is something to read', async () => {
  connectApp()
  userAction.setToken(tokenOf('budi'), true)
  const { result } = renderHook(() => useHasTips(TipsType.H1), { wrapper })
  await waitFor(() => expect(result.current).toBe(true))
})
