import type { Amount } from '@/helpers/numbers'

/** The first word that a claim's state holds decides. */
const STATES = [
  { word: 'process', icon: 'IconProcess', isOver: false },
  { word: 'approve', icon: 'IconProcess', isOver: false },
  { word: 'reject', icon: 'iconCancelRed', isOver: true },
  { word: 'done', icon: 'iconDone', isOver: true },
] as const

/** How the insurer stands to a claim; nothing where it says so in other words. */
export const claimState = (status?: string | null) => STATES.find(({ word }) => status?.toLowerCase().includes(word))

export const hasAmount = (amount: Amount) => Boolean(amount) && amount !== '-'
