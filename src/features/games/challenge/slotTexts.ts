import type { DailyChallengeItem } from '@/data/store/dailyChallenge'
import { SlotStatus } from './board'

const TITLES: Record<string, string> = {
  trivia: 'Trivia Quiz',
  'check-in': 'Check-in',
  game: 'Mainkan petualang motor',
}

const LINES = {
  [SlotStatus.LOCKED]: 'Terkunci',
  [SlotStatus.TOMORROW]: 'Mainkan Game ini besok!',
  [SlotStatus.FAILED]: 'Kamu gagal, coba lagi besok ya...',
}

/** What a card of the strip says. */
export function textsOf({ type, subtext }: DailyChallengeItem, status: SlotStatus) {
  if (status === SlotStatus.PLAYABLE || status === SlotStatus.COMPLETED)
    return {
      title: TITLES[type ?? ''] ?? 'Daily Game',
      line: subtext,
      button: status === SlotStatus.COMPLETED ? 'Selesai' : type === 'check-in' ? 'Check-in' : 'Mulai',
    }
  return { title: 'Daily Game', line: LINES[status], button: status === SlotStatus.FAILED ? 'Mulai' : 'Terkunci' }
}
