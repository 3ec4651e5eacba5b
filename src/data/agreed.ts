import { blocking } from '@/data/blocking'
import { askModal } from '@/data/queue'
import { type Amount, formatPrice, normalizeToNumber } from '@/helpers/numbers'
import { unbroken } from '@/helpers/texts'

interface Purchase {
  /** What the person has said yes to. */
  agreed: Amount
  /** What it costs at this moment; nothing where nobody can tell. */
  look: () => Promise<Amount>
  /** Gets the price that was agreed to in the end. */
  pay: (price: Amount) => Promise<unknown>
  /** How the price is written. */
  format?: (price: number) => string
}

const isWanted = (before: string, now: string) =>
  askModal({
    title: 'Harga sudah berubah',
    text: `Harga yang kamu setujui: ${before}\nHarga sekarang: <b>${now}</b>\n\nMau tetap lanjut dengan ${unbroken('harga sekarang?')}`,
    iconName: 'iconPriceNotif',
    buttonYes: 'Tetap Lanjut',
    buttonNo: 'Batal',
  })

/**
 * Between a yes and the payment a sale may end or a bill may change: looks right before the money goes, and asks anew
 * where another price holds by then. Resolves to whether it was paid.
 */
export async function payAsAgreed({ agreed, look, pay, format = formatPrice }: Purchase): Promise<boolean> {
  let known = agreed
  for (;;) {
    const now = await blocking(look)()
    const [before, after] = [known, now].map((price) => normalizeToNumber(price, Number.NaN)) as [number, number]
    if (Number.isNaN(before) || Number.isNaN(after) || before === after) break
    if (!(await isWanted(format(before), format(after)))) return false
    // The answer may have taken its time.
    known = now
  }
  await blocking(pay)(known)
  return true
}
