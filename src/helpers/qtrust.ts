import { edition } from '@editions'

/** Whether a scanned text has the form of the edition's authenticity codes. */
export function matchQRQtrust(code: string | null | undefined, { uniqueName, qtrustUrl } = edition): boolean {
  const scanned = (code ?? '').toLowerCase()
  if (uniqueName === 'qkl') {
    const address = `${qtrustUrl.toLowerCase()}/`
    return scanned.startsWith(address) && /^[a-z0-9]{32}$/.test(scanned.slice(address.length))
  }
  if (uniqueName === 'pelu') return /^[123]a\d{6}/.test(scanned)
  return uniqueName === 'sorbek' && /^qrcmg\d{10}$/.test(scanned)
}
