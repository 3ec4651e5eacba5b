import { renderHook, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { RodanaQueryProvider, rodanaQueryClient } from '@/data/queries/queryClient'
import { useVoucherInventoryQuery, voucherQueryKeys } from '@/data/queries/vouchers'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { reset } from '../../../../demo/server/state'
import { connectApp, tokenOf } from '../../../../demo/server/testing'
import { VOUCHERS } from '../../../../demo/voucher/held'
import { useOpening } from './useOpening'

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <RodanaQueryProvider>{children}</RodanaQueryProvider>
  </Provider>
)

it('finds the voucher of a reminder that came after the vouchers were last looked at', async () => {
  reset()
  connectApp()
  await userAction.setToken(tokenOf('budi'), true)
  rodanaQueryClient.setQueryData(voucherQueryKeys.inventoryWithParams({}), { data: [] }, { updatedAt: 1 })
  const navigation = { replace: jest.fn(), goBack: jest.fn() }
  const params = { id: String(VOUCHERS.budisOil), isFromQuickActions: true }
  renderHook(
    () => {
      const inventory = useVoucherInventoryQuery({}, { enabled: true })
      return useOpening({ navigation: navigation as never, params, inventory })
    },
    { wrapper },
  )
  await waitFor(() =>
    expect(navigation.replace).toHaveBeenCalledWith(
      'VoucherUserDetail',
      expect.objectContaining({
        data: expect.objectContaining({ inventory_id: VOUCHERS.budisOil }),
        type: 'inventory',
      }),
    ),
  )
  expect(navigation.goBack).not.toHaveBeenCalled()
})
