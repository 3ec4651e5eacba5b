import { refuse } from './define'
import { part, state } from './state'

/** What the demo page can make an operation do. */
export type Fault = 'fail' | 'hang' | 'slow'

declare module './state' {
  interface State {
    /** By operation; "*" holds for all. */
    faults: Map<string, Fault>
  }
}

part('faults', () => new Map())

const SLOW = 3000

export async function suffer(operation: string, signal: AbortSignal) {
  const fault = state.faults.get(operation) ?? state.faults.get('*')
  if (fault === 'slow') await new Promise((resolve) => setTimeout(resolve, SLOW))
  if (fault === 'hang') await new Promise((resolve) => signal.addEventListener('abort', resolve, { once: true }))
  if (fault === 'fail') throw refuse('Layanan sedang mengalami gangguan, silakan coba beberapa saat lagi.')
}
