import { atom, createStore, Provider } from 'jotai'
import { createElement, type ReactNode } from 'react'
import type { ModalOptions } from '@/data/records/modal'
import { consoleLog } from '@/device/reports/log'
import { DEV } from '@/device/system/build'

/** One store for components and for everything outside them. */
export const appStore = createStore()

export const AppStoreProvider = ({ children }: { children: ReactNode }) =>
  createElement(Provider, { store: appStore }, children)

export interface LoadingOptions {
  /** "bar" draws nothing; "overlay" says "Mohon menunggu"; "lottie" plays an animation with `title` and `content`. */
  type?: 'bar' | 'block' | 'overlay' | 'lottie'
  title?: string | null
  content?: string | null
  cancelable?: boolean
}

export const loadingAtom = atom<{ visible: boolean; options?: LoadingOptions }>({ visible: false })
export const modalAtom = atom<{ visible: boolean; data?: ModalOptions }>({ visible: false })

/** Name of the focused route at the deepest level; empty before the first one. */
export const currentRouteAtom = atom('')
export const prevRouteAtom = atom('')
/** True from a forced sign-out until the next sign-in, so that many expired requests lead to the login page once. */
export const navigateLogoutAtom = atom(false)
/** True while an order is being placed: an arriving push message must not take the person away from it. */
export const disablePushNotifRedirectAtom = atom(false)

/** The short-lived token of a password that was just confirmed. It ends with its road, a sign-in or a sign-out. */
export const tempTokenAtom = atom<string | null>(null)

export const dashboardAtom = atom({ otherMenuSheetVisible: false })
/** Offers of the app that this person has turned away from: they stay away until the app starts again. */
export const answeredOffersAtom = atom<ReadonlySet<string | number>>(new Set<string | number>())
export const hasShownCreatePasswordModalAtom = atom(false)
export const hasShownJorfReminderModalAtom = atom(false)
export const qrCheckInAtom = atom({ open: false, close: false, value: '', message: '' })
export const mbbvAtom = atom({ isAddMotor: false, isPaymentExpired: false })
/** A one-shot request to the wallet's QR sheet, which sets the flag back before it acts. */
export const popupSelectQrAtom = atom({ open: false, close: false })

export const showOtherMenuSheet = () => appStore.set(dashboardAtom, { otherMenuSheetVisible: true })
export const hideOtherMenuSheet = () => appStore.set(dashboardAtom, { otherMenuSheetVisible: false })

export const getMbbvIsPaymentExpired = () => appStore.get(mbbvAtom).isPaymentExpired
export const setMbbvIsPaymentExpired = (isPaymentExpired: boolean) =>
  appStore.set(mbbvAtom, (old) => ({ ...old, isPaymentExpired }))

if (DEV.createLog) {
  appStore.sub(loadingAtom, () => consoleLog('Loading state changed:', appStore.get(loadingAtom)))
  appStore.sub(dashboardAtom, () => consoleLog('Dashboard state changed:', appStore.get(dashboardAtom)))
}
