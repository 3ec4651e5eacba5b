import { Dimensions } from 'react-native'
import {
  DEFAULT_MOTOR_IMAGE,
  IS_FLOATING_BUTTON_DEV,
  IS_FORCE_MD_CONFIG_FE,
  IS_NETWORK_LOG_ENABLE,
  isAndroid,
  isIos,
  osType,
} from '@/device/system/constants'
import * as codes from '@/helpers/codes'

export { QR_CHECKIN_MESSAGE_2 } from '@/device/system/constants'

export const { width: screenWidth, height: screenHeight } = Dimensions.get('window')
export const IS_LOGGER_DISABLED = true
export const ErrorCode = { SESSION_TIMEOUT: -4 } as const

export const paymentType = { ORVELPAY: 'orvelpay', QRIS: 'qris', COD: 'cod', CASHIER: 'cashier' } as const

/** An entry of a selection list: the name is shown, the id is sent. */
interface Choice<Id = number> {
  id: Id
  name: string
}

export const genderLists: Choice[] = [
  { id: 1, name: 'Laki-laki' },
  { id: 2, name: 'Perempuan' },
]

export const jobLists: Choice[] = [
  'PNS',
  'Pegawai Swasta',
  'Ojek',
  'Wiraswasta/pedagang',
  'Mahasiswa/pelajar',
  'Guru/dosen',
  'TNI/POLRI',
  'Ibu rumah tangga',
  'Dokter',
  'Pengacara',
  'Wartawan',
  'Petani',
  'Nelayan',
  'Lainnya',
].map((name, id) => ({ id, name }))

export const educationList: Choice[] = [
  'Tidak tamat SD',
  'SD',
  'SLTP / SMP',
  'SLTA / SMA',
  'Universitas / Sarjana',
  'Pasca Sarjana',
].map((name, index) => ({ id: index + 1, name }))

export const bookingTypeList: Choice<'workshop' | 'home'>[] = [
  { id: 'workshop', name: 'Bengkel' },
  { id: 'home', name: 'Rumah' },
]

/** The fixed values of the app under one name. */
export const APPCONST = {
  ...codes.rodanaRegex,
  ...codes,
  paymentType,
  genderLists,
  jobLists,
  educationList,
  bookingTypeList,
  isAndroid,
  isIos,
  osType,
  IS_FLOATING_BUTTON_DEV,
  IS_FORCE_MD_CONFIG_FE,
  IS_NETWORK_LOG_ENABLE,
  IS_LOGGER_DISABLED,
  DEFAULT_MOTOR_IMAGE,
}
