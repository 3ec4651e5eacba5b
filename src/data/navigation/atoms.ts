import { appStore, currentRouteAtom, disablePushNotifRedirectAtom, prevRouteAtom } from '@/data/atoms'

export const getCurrentRoute = () => appStore.get(currentRouteAtom)
export const getPrevRoute = () => appStore.get(prevRouteAtom)
export const getDisablePushNotifRedirect = () => appStore.get(disablePushNotifRedirectAtom)
export const setDisablePushNotifRedirect = (value: boolean) => appStore.set(disablePushNotifRedirectAtom, value)
