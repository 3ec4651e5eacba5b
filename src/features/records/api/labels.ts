import { FETCH } from '@/data/fetch'
import { pointsChanged } from '@/data/queries/points'
import type { OilScanRequest } from '@/data/records/labels'
import { store } from '@/data/store'
import { profileSelector, userLocationSelector } from '@/data/store/selectors'
import { buildConfig } from '@/device/system/build'
import { deviceInfoReady } from '@/device/system/deviceInfo'
import { formatDate, wibNow } from '@/helpers/dates'
import { hashcodeOf } from '../labels/rules'
import { keepLabelsScanned } from '../labels/scanned'

/** The service whose oil and parts are checked. */
interface Visit {
  branch_code: string
  booking_number: string
}

/** The label, and where and when it was read. */
async function scanOf(code: string): Promise<OilScanRequest> {
  const { uniqueId } = await deviceInfoReady
  const place = userLocationSelector(store.getState())
  return {
    qr: { url: code, hashcode: hashcodeOf(code, buildConfig.labelLinkPrefix) },
    qrcode: code,
    counting: true,
    device_id: uniqueId,
    latitude: place?.latitude ?? null,
    longitude: place?.longitude ?? null,
    scan_date: formatDate(wibNow(), 'YYYY-MM-DD HH:mm:ss'),
  }
}

/** Whether a label is genuine. The backend counts how often it has been asked. */
export async function checkLabel(code: string) {
  const { data } = await FETCH.checkOilScan({}, await scanOf(code))
  return data
}

/** Checks a label and puts it down to a service, which may earn points. */
export async function claimLabel(code: string, visit: Visit) {
  const person = profileSelector.getProfileData(store.getState())
  const customerData = { name: person?.name ?? '', address: person?.profile?.address ?? '', zipcode: null }
  const { data } = await FETCH.checkOilClaim({}, { ...(await scanOf(code)), customerData, ...visit })
  if (Number(data.point?.point) > 0) void pointsChanged()
  if (!data.claim?.next_claim) void keepLabelsScanned(visit.booking_number)
  return data
}
