import { Linking, Platform } from 'react-native'
import { openOutside } from '@/device/apps/opener'
import { ports } from '@/device/ports'

const ANDROID = Platform.OS !== 'ios'
const WHATSAPP = 'https://wa.me/'
const MAPS = 'https://www.google.com'

const encode = encodeURIComponent

/** Addresses come from the backend, from codes and links too: one that would run a script or a file is none of ours. */
const ALLOWED = /^(https?|tel|telprompt|sms|mailto|market):/i

/** Opens an address in the app that the system has for it. Fails when there is none. */
export async function openAddress(address: string): Promise<void> {
  if (!ALLOWED.test(address)) throw new Error('Not an address to open')
  await openOutside(address)
}

export async function canOpenAddress(address: string): Promise<boolean> {
  try {
    return ALLOWED.test(address) && (await Linking.canOpenURL(address))
  } catch {
    return false
  }
}

function openOr(address: string, failed?: string) {
  openAddress(address).catch(() => {
    if (failed) ports.alert('Error', failed)
  })
}

export const Link = {
  sms(body = '', number = ''): void {
    openOr(`sms:${number}${ANDROID ? '?' : '&'}body=${encode(body)}`)
  },
  whatsapp(number: string): void {
    // WhatsApp knows no number with the blanks and hyphens that people write.
    const digits = number.replace(/[^\d+]/g, '').replace(/^0/, '62')
    openOr(WHATSAPP + digits, `Cant open ${number}`)
  },
  async telephone(number: string): Promise<void> {
    const address = `${ANDROID ? 'tel' : 'telprompt'}:${number}`
    if (await canOpenAddress(address)) await openAddress(address)
  },
  url(address: string): void {
    openOr(address, `Cant open ${address}`)
  },
  mail(address: string): void {
    openOr(`mailto:${address}`, `Cant open ${address}`)
  },
  geo(latitude: number | string = 0, longitude: number | string = 0, _label?: string, _flag?: boolean): void {
    const place = `${latitude},${longitude}`
    openOr(ANDROID ? `${MAPS}/maps/search/${place}` : `${MAPS}/maps?q=${place}`, 'Cant open')
  },
}

/** The address that opened the app; in the browser the page's own. */
export async function getInitialLink(): Promise<{ url: string } | undefined> {
  const url = await Linking.getInitialURL()
  return url ? { url } : undefined
}

/** In the browser the page keeps its address: without this, loading it again would open the same link again. */
export function forgetInitialLink(): void {
  const { history, location } = globalThis
  if (location?.search) history?.replaceState?.(history.state, '', location.pathname + location.hash)
}

/** Reports every link that reaches the open app. Returns the unsubscribe. */
export function onLink(listener: (link: { url: string }) => void): () => void {
  const subscription = Linking.addEventListener('url', listener)
  return () => subscription?.remove()
}
