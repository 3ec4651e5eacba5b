import type { Amount } from '@/helpers/numbers'

/** The first word that a claim's state holds decides. */
const ICONS = [
  ['process', 'IconProcess'],
  ['approve', 'IconProcess'],
  ['reject', 'iconCancelRed'],
  ['done', 'iconDone'],
] as const

export function stateIcon(status = ''): string | undefined {
  const state = status.toLowerCase()
  return ICONS.find(([word]) => state.includes(word))?.[1]
}

export const hasAmount = (amount: Amount) => Boolean(amount) && amount !== '-'
