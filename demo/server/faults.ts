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

/** A fault that somebody asked for: nobody has to look for its cause. */
export class Ordered extends Error {}

export async function suffer(operation: string, signal: AbortSignal) {
  const fault = state.faults.get(operation) ?? state.faults.get('*')
  if (fault === 'slow') await new Promise((resolve) => setTimeout(resolve, SLOW))
  if (fault === 'hang') await new Promise((resolve) => signal.addEventListener('abort', resolve, { once: true }))
  if (fault === 'fail') throw new Ordered(operation)
}
