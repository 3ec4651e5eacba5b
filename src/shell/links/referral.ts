import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { STORAGE, StorageKeys } from '@/device/storage/storage'
import { atob, base64ToJson, getParamsFromLinkingUpdate, isCanParseJson, paramsToObjectUpdate } from '@/helpers/params'

/** A target comes as JSON text, or as that text in Base64 whose closing "=" may have been encoded once more. */
export const readRedirect = (text: unknown): Record<string, unknown> | null => {
  if (typeof text !== 'string' || !text) return null
  const json = isCanParseJson(text) ? text : atob(text.replaceAll('%3D', '='))
  return isCanParseJson(json) ? JSON.parse(json) : null
}

/** Keeps what a link says, for the registration form and for the dashboard. */
export async function storeLink(link?: { url?: string }): Promise<void> {
  const params = getParamsFromLinkingUpdate(link?.url)
  // The app's bare address says nothing, and leaves alone what an earlier link said.
  if (!Object.keys(params).length) return
  // Nor does one that shares a page take a friend's code away.
  const dinamicLinkParams = { ...store.getState().userFlow.dinamicLinkParams, ...params }
  await userAction.set({ dinamicLinkParams, REDIRECT: readRedirect(params.REDIRECT) as never })
}

/** An installation that somebody recommended offers the code, and its page, until a registration has used the code. */
export async function storeReferrer(referrer?: { url?: string }): Promise<void> {
  const text = referrer?.url
  if (!text?.includes('utm_content')) return
  const { utm_content } = paramsToObjectUpdate(text)
  const decoded = base64ToJson<Record<string, unknown>>(typeof utm_content === 'string' ? utm_content : '')
  const code = decoded?.REFERRAL
  if (!decoded || typeof code !== 'string' || !code) return

  const known = await STORAGE.get(StorageKeys.rCode)
  const status = await STORAGE.get(StorageKeys.rCodeStatus)
  const isNew = known === undefined || String(known) !== code
  if (!isNew && String(status) === '1') return
  if (isNew) {
    await STORAGE.set(StorageKeys.rCode, code)
    await STORAGE.set(StorageKeys.rCodeStatus, '0')
  }
  // The link that has just opened the app is newer than the installation.
  const { dinamicLinkParams, REDIRECT } = store.getState().userFlow
  await userAction.set({
    dinamicLinkParams: { ...decoded, ...dinamicLinkParams },
    REDIRECT: REDIRECT ?? (decoded as never),
  })
}
