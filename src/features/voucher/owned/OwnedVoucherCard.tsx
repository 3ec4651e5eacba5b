import type { VoucherRecord } from '@/data/records/voucher'
import { voucherStatus } from '@/helpers/codes'
import { formatDate } from '@/helpers/dates'
import { updateKPBCopywriting } from '@/helpers/trade/bookings'
import { CardPromo } from '@/ui/cards/CardPromo'
import { appColors } from '@/ui/theme'
import { openOwnedVoucher, type VoucherSource } from '../openers'
import { contentOf } from '../rules/selection'

const { softblack, orange_v2 } = appColors.collection
const { BELUM_DIGUNAKAN, SUDAH_DIGUNAKAN, KADALUARSA, HANGUS } = voucherStatus

const RIBBONS: Record<number, { text: string; colour: string } | undefined> = {
  [BELUM_DIGUNAKAN]: { text: 'Belum Digunakan', colour: softblack },
  [SUDAH_DIGUNAKAN]: { text: 'Sudah Digunakan', colour: softblack },
  [KADALUARSA]: { text: 'Kadaluarsa', colour: orange_v2 },
  [HANGUS]: { text: 'Hangus', colour: orange_v2 },
}

const ribbonOf = (status?: number | null) =>
  status === undefined || status === null
    ? { text: '-', colour: softblack }
    : (RIBBONS[status] ?? { text: '', colour: softblack })

interface Props {
  voucher: VoucherRecord
  source: VoucherSource
}

/** Shows a voucher that the user has or had, and opens its page. */
export function OwnedVoucherCard({ voucher, source }: Props) {
  const { name = '', image, logo, type } = contentOf(voucher)
  const isPast = source === 'history'
  const ribbon = ribbonOf(voucher.status_voucher)
  const date = isPast ? voucher.used_at : voucher.expired_at
  const open = () => openOwnedVoucher(voucher, source)
  return (
    <CardPromo
      title={name}
      imgPromo={image}
      vendor={logo}
      dateText={isPast ? 'Digunakan pada ' : 'Digunakan sebelum '}
      expiryDate={date ? formatDate(date, 'DD MMM YYYY') : '-'}
      ribbon={isPast}
      ribbonText={ribbon.text}
      ribbonColor={ribbon.colour}
      ribbonKPB={Boolean(voucher.flag_kpb)}
      ribbonKPBText={updateKPBCopywriting(voucher.flag_kpb)}
      btnText={isPast ? 'Lihat Detail' : 'Gunakan'}
      disable={isPast && type === 'point'}
      btnAction={open}
      actionCard={open}
    />
  )
}
