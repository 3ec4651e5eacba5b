import { reset } from '@demo/server/state'
import { connectApp, tokenOf } from '@demo/server/testing'
import { AppProviders } from '@scripts/jest/AppProviders'
import { flushPromises } from '@scripts/jest/flushPromises'
import { act, render, screen, waitFor } from '@testing-library/react'
import { FETCH } from '@/data/fetch'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import { userAction } from '@/data/store/actions'
import { VOUCHER_GROUP_BY_CATEGORY } from '../api/catalogue'
import { CatalogueTab } from './CatalogueTab'

it('keeps categories without vouchers hidden if they fail to load again', async () => {
  reset()
  connectApp()
  await userAction.setToken(tokenOf('budi'), true)
  const load = jest.spyOn(FETCH, 'getDealByCategoryId').mockResolvedValue({ status: 1, data: null } as never)
  render(
    <AppProviders>
      <CatalogueTab />
    </AppProviders>,
  )
  await waitFor(() => expect(load).toHaveBeenCalled())
  await waitFor(() => expect(screen.queryByText('Voucher Belanja')).toBeNull())
  load.mockRejectedValue({ isRefusal: true })
  await act(() => rodanaQueryClient.refetchQueries({ queryKey: [VOUCHER_GROUP_BY_CATEGORY] }))
  await act(() => flushPromises())
  expect(screen.queryByText('Voucher Belanja')).toBeNull()
})
