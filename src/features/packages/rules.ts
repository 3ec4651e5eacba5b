import type { LocationRecord } from '@/data/records/location'
import type { MotorRecord } from '@/data/records/motor'
import type { ContractServicePackage, PackageWorkshop } from '@/data/records/packages'
import { voucherStatus } from '@/helpers/codes'
import { isSameId } from '@/helpers/lists'
import { wayToPay } from '@/helpers/payments'
import { regionId } from '@/helpers/places'
import type { ContractServiceFlow } from './flow'

type Id = number | string

/** Where a package stands: for sale, held, over, or never paid. */
export const cxSvcTData = {
  ALLPACKAGE: 'allPackage',
  MYPACKAGE: 'myPackage',
  HISTORY: 'historyPackage',
  EXPIREDPAYMENT: 'expiredPayment',
} as const
export type PackageKind = (typeof cxSvcTData)[keyof typeof cxSvcTData]

export const isForSale = (kind: PackageKind) => kind === cxSvcTData.ALLPACKAGE || kind === cxSvcTData.EXPIREDPAYMENT

const plain = (plate?: string) => (plate ?? '').replace(/\s/g, '').toUpperCase()

/**
 * Whether a package is for this one of the person's motorcycles. A new one has no plate for weeks: then it is for the one
 * whose packages were asked for, or else for the one without a plate.
 */
export const isFor = ({ motorcycle }: ContractServicePackage, { id, vehicle_number }: MotorRecord, asked?: Id) =>
  asked && !motorcycle?.vehicle_number
    ? isSameId(id, asked)
    : plain(motorcycle?.vehicle_number) === plain(vehicle_number)

/** Tells the records of an answer apart: several motorcycles may have the same package. */
export const recordKey = ({ id, package_code, motorcycle }: ContractServicePackage) =>
  [id, package_code, plain(motorcycle?.vehicle_number)].join()

export const workshopNames = ({ torve_list, torve }: Pick<ContractServicePackage, 'torve_list' | 'torve'>): string => {
  const workshops: PackageWorkshop[] = (torve_list?.length ? torve_list : torve) ?? []
  return workshops.length ? `${workshops.map(({ torve_name, name }) => torve_name || name || '-').join(', ')}.` : ''
}

const { SUDAH_DIGUNAKAN, KADALUARSA, HANGUS } = voucherStatus

const STATES: Record<number, string> = {
  [SUDAH_DIGUNAKAN]: 'Sudah Digunakan',
  [KADALUARSA]: 'Kadaluarsa',
  [HANGUS]: 'Hangus',
}

export const historyRibbon = (status = 0) => ({
  text: status ? (STATES[status] ?? '') : '-',
  isLapsed: status === KADALUARSA || status === HANGUS,
})

/** The person's home as the place of a purchase, if the network has packages there. */
export function homeRegion({ province, city, region }: LocationRecord = {}): ContractServiceFlow | undefined {
  const reference_id = regionId(region?.references_id)
  if (!regionId(region?.regional_id) || !reference_id) return undefined
  return { provinceSelected: province, citySelected: { ...city, ...region, reference_id } }
}

const PAYING_PAGES = { web: 'ContractServiceSelectPayment', code: 'ContractServiceQR', till: undefined } as const

/** The page that goes on with a purchase that somebody has begun. */
export function payingPage(type?: string) {
  const way = wayToPay(type)
  return way && PAYING_PAGES[way.page]
}
