import { type RootState, store } from '@/data/store'
import { STORAGE, StorageKeys } from '@/device/storage/storage'
import { DEV } from '@/device/system/build'

/** The token that makes somebody signed in. One that only carries a road (a code, a PIN still to come) doesn't. */
export const getTokenFromRedux = ({ userFlow }: Pick<RootState, 'userFlow'>): string | null =>
  DEV.token || (userFlow.isTokenPending ? null : userFlow.token) || null

/** The bearer of the next request, or an empty text. */
export function getAuthToken(): string {
  return store.getState().userFlow.token || String(STORAGE.getSync(StorageKeys.token, true) ?? '')
}
