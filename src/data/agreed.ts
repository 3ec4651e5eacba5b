import { blocking } from '@/data/blocking'
import { askModal } from '@/data/queue'

/** Each under its name, as the page writes it: `{ Harga: 'Rp 150.000' }`. What is empty or "-" nobody knows. */
export type Terms = Record<string, string | null | undefined>

interface Purchase<Deal> {
  /** What the page shows, and the person has said yes to. */
  agreed: Deal
  /** The same at this moment; nothing where nobody can tell. */
  look: () => Promise<Deal | undefined>
  /** What of it somebody may say no to. */
  terms: (deal: Deal) => Terms
  /** Puts what has changed on the page, before anybody is asked about it. */
  show?: (deal: Deal) => unknown
  /** Gets what was agreed to in the end. */
  pay: (deal: Deal) => Promise<unknown>
}

interface Change {
  name: string
  before: string
  now: string
}

const isKnown = (text?: string | null): text is string => Boolean(text) && text !== '-'

const changesBetween = (agreed: Terms, present: Terms): Change[] =>
  Object.entries(present).flatMap(([name, now]) => {
    const before = agreed[name]
    return isKnown(before) && isKnown(now) && before !== now ? [{ name, before, now }] : []
  })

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
    const now = await blocking(look)()
    const changes = now === undefined ? [] : changesBetween(terms(known), terms(now))
    if (now === undefined || !changes.length) break
    await show?.(now)
    if (!(await isWanted(changes))) return false
    // The answer may have taken its time.
    known = now
  }
  await blocking(pay)(known)
  return true
}
