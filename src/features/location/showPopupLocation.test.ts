import { appStore, currentRouteAtom, modalAtom } from '@/data/atoms'
import { navigationRef } from '@/data/navigation/root'
import { turns } from '../../../scripts/jest/turns'
import { showPopupLocation } from './showPopupLocation'

const isAsked = () => appStore.get(modalAtom).visible

test('the question for the place goes with the page that asked it', async () => {
  const top = jest.spyOn(navigationRef, 'getCurrentRoute')
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true)
  top.mockReturnValue({ key: 'home', name: 'Landing' })
  showPopupLocation()
  // The page may ask while it is still arriving.
  appStore.set(currentRouteAtom, 'Landing')
  await turns()
  expect(isAsked()).toBe(true)

  top.mockReturnValue({ key: 'inbox', name: 'Inbox' })
  appStore.set(currentRouteAtom, 'Inbox')
  expect(isAsked()).toBe(false)
})
