import { blocking } from '@/data/blocking'
import { askModal } from '@/data/queue'
import { ifKnown } from '@/data/services/answer'
import { type Amount, formatPrice } from '@/helpers/numbers'

/** What the page shows of one condition; empty or "-": not known. With a cost, nobody is asked about a lower one. */
type Term = string | null | undefined | { text: string; cost: number }

/** Each under its name: `{ Harga: costs(150_000), Kursi: '9' }`. */
export type Terms = Record<string, Term>

/** What has to be given: nobody minds less. */
export const costs = (amount: Amount, text = formatPrice(amount)): Term => ({ text, cost: Number(amount) })

/** What one gets: nobody minds more. */
export const gains = (amount: Amount, text = formatPrice(amount)): Term => ({ text, cost: -Number(amount) })

interface Purchase<Deal> {
  /** What the page shows, and the person has said yes to. */
  agreed: Deal
  /** Asks the backend how it stands now; nothing where that can't be learnt. */
  look: () => Promise<Deal | undefined>
  /** The conditions that the person is asked about when they have changed. */
  terms: (deal: Deal) => Terms
  /** Puts what has changed on the page, before anybody is asked about it. */
  show?: (deal: Deal) => unknown
  /** Gets what was agreed to in the end. */
  pay: (deal: Deal) => Promise<unknown>
}

const read = (term: Term) => (term && typeof term === 'object' ? term : { text: term || '-', cost: Number.NaN })
const isKnown = ({ text }: { text: string }) => text !== '' && text !== '-'

const changesBetween = (agreed: Terms, present: Terms) =>
  Object.keys(present).flatMap((name) => {
    const [before, now] = [read(agreed[name]), read(present[name])]
    return isKnown(before) && isKnown(now) && before.text !== now.text
      ? [{ name, before: before.text, now: now.text, isWelcome: now.cost < before.cost }]
      : []
  })

type Change = ReturnType<typeof changesBetween>[number]

function isWanted(changes: Change[]) {
  const [only, another] = changes
  const lines = changes.map(
    ({ name, before, now }) => `${another ? `<b>${name}</b>\n` : ''}${before}\nmenjadi\n<b>${now}</b>`,
  )
  return askModal({
    title: `${another ? 'Ada yang' : only?.name} sudah berubah`,
    text: [...lines, 'Mau tetap lanjut?'].join('\n\n'),
    // Several need all the room of a small phone.
    iconName: another ? undefined : 'iconImportant',
    buttonYes: 'Tetap Lanjut',
    buttonNo: 'Batal',
  })
}

/**
 * Between a yes and the payment a sale may end, a bill may change, or a bus leave at another hour: looks right before it
 * sends, and asks anew where other terms hold by then. Resolves to whether it was sent.
 */
export async function payAsAgreed<Deal>({ agreed, look, terms, show, pay }: Purchase<Deal>): Promise<boolean> {
  let known = agreed
  for (;;) {
    // The look is the app's own care: where the backend knows nothing of it, it judges by what it is sent.
    const now = await ifKnown(blocking(look)())
    const changes = now === undefined ? [] : changesBetween(terms(known), terms(now))
    if (now === undefined || !changes.length) break
    known = now
    await show?.(now)
    if (changes.every(({ isWelcome }) => isWelcome)) break
    // The answer may take its time: then it looks once more.
    if (!(await isWanted(changes))) return false
  }
  await blocking(pay)(known)
  return true
}
