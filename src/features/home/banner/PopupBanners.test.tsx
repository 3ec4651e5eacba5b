import { AppProviders } from '@scripts/jest/AppProviders'
import { act, render, screen } from '@testing-library/react'
import { AppStoreProvider, appStore, currentRouteAtom, loadingAtom, openSheetCountAtom } from '@/data/atoms'
import { userAction } from '@/data/store/actions'
import { STORAGE, StorageKeys } from '@/device/storage/storage'
import { PopupBanners } from './PopupBanners'

test('a promotion waits until a sheet is closed, and for what the choice in it has sent', async () => {
  const wait = () => act(() => new Promise((resolve) => setTimeout(resolve, 600)))
  await STORAGE.set(StorageKeys.popupDashboard, [{ id: 901, skip_text: 'Nanti Saja' }])
  await userAction.setWalkthroughHome()
  appStore.set(currentRouteAtom, 'Landing')
  appStore.set(openSheetCountAtom, 1)
  render(
    <AppStoreProvider>
      <PopupBanners />
    </AppStoreProvider>,
    { wrapper: AppProviders },
  )
  await wait()
  expect(screen.queryByText('Nanti Saja')).toBeNull()
  act(() => {
    appStore.set(openSheetCountAtom, 0)
    appStore.set(loadingAtom, { visible: true })
  })
  await wait()
  expect(screen.queryByText('Nanti Saja')).toBeNull()
  act(() => appStore.set(loadingAtom, { visible: false }))
  expect(await screen.findByText('Nanti Saja')).toBeVisible()
})
