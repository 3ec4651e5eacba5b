import { userAction } from '@/data/store/actions'
import { STORAGE, StorageKeys } from '@/device/storage/storage'
import { restartWhenStale } from '@/device/system/browserTabs'
import { afterOpening } from './afterOpening'

jest.mock('@/device/system/browserTabs', () => ({ restartWhenStale: jest.fn() }))

test('the app starts anew when somebody signs in or out in another tab, and for nothing else', async () => {
  afterOpening()
  const isStale = jest.mocked(restartWhenStale).mock.lastCall?.[0]
  const elsewhere = (token: string) => STORAGE.set(StorageKeys.token, token, true)
  expect(isStale?.()).toBe(false)
  await userAction.setToken('budi', true)
  await elsewhere('budi')
  expect(isStale?.()).toBe(false)
  await elsewhere('sari')
  expect(isStale?.()).toBe(true)
  await STORAGE.remove(StorageKeys.token)
  expect(isStale?.()).toBe(true)
  await userAction.logOut()
  // On the way to a PIN nobody is signed in yet.
  await userAction.setToken('dewi', false)
  expect(isStale?.()).toBe(false)
})
