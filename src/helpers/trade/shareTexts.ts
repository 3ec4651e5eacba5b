import { edition } from '@editions'
import { btoa } from '../params'

/** The screen that a shared link opens. */
export interface ShareTarget {
  navigate?: string
  navigateParams?: object
}

export interface ShareInfo {
  appName?: string
  productName?: string
  navParams?: ShareTarget
}

/** The address that shared links start with. */
export function getShareUrl(shareUrl?: string | null): string {
  return (shareUrl || edition.shareUrl).replace(/[/?]+$/, '')
}

/** The web address that a shared link leads to where the app isn't installed. */
export function getReferralConfigUrl(): string {
  return edition.shareTarget
}

export const shareLink = (query: string, shareUrl?: string | null) =>
  `${getShareUrl(shareUrl)}/?link=${getReferralConfigUrl()}?${encodeURIComponent(`s=app&${query}`)}` +
  `&apn=${edition.ApplicationId}&isi=${edition.ios.appleAppId}&ibi=${edition.ios.PRODUCT_BUNDLE_IDENTIFIER}`

const message = (text: string, link: string, linkOnly: boolean) => (linkOnly ? link : `${text}\n\n${link}`)

export function generateShareReferralMessage(code: string, shareUrl?: string | null, linkOnly = false): string {
  const text = `Hai, Kode referral aku ${code}, yuk download aplikasinya.`
  return message(text, shareLink(`REFERRAL=${code}`, shareUrl), linkOnly)
}

const shareContent =
  (text: (info: { appName: string; productName: string }) => string) =>
  (info?: ShareInfo | null, shareUrl?: string | null, linkOnly = false): string => {
    const { appName = '-', productName = '-', navParams = {} } = info ?? {}
    const link = shareLink(`REDIRECT=${btoa(JSON.stringify(navParams))}`, shareUrl)
    return message(text({ appName, productName }), link, linkOnly)
  }

export const generateShareCatalogMessage = shareContent(
  ({ appName, productName }) => `Lihat "${productName}" sekarang di aplikasi ${appName}`,
)
export const generateShareNewsMessage = shareContent(({ appName }) => `Lihat BERITA sekarang di aplikasi ${appName}`)
export const generateSharePromoMessage = shareContent(
  ({ appName }) => `Lihat berbagai voucher menarik di aplikasi ${appName} dan tukarkan sekarang!`,
)
export const generateShareMerchantMessage = shareContent(
  ({ appName }) => `Lihat berbagai merchant menarik di aplikasi ${appName} dan kunjungi sekarang!`,
)
export const generateShareEventMessage = shareContent(
  ({ appName }) => `Lihat berbagai event menarik di aplikasi ${appName} dan kunjungi sekarang!`,
)
