import { renderHook, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { RodanaQueryProvider } from '@/data/queryClient'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { connectApp, tokenOf } from '../../../demo/testing'
import { useFlashSale } from './useFlashSale'

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <RodanaQueryProvider>{children}</RodanaQueryProvider>
  </Provider>
)

test('whoever comes for a sale that is over finds the one that runs now', async () => {
  connectApp()
  await userAction.setToken(tokenOf('budi'), true)
  const { result } = renderHook(() => useFlashSale({ flashsale_id: 12 }), { wrapper })
  await waitFor(() => expect(result.current.items.data?.length).toBeGreaterThan(0))
  expect(result.current.sale).toBe(result.current.sales[0])
})
