const { setTimeout } = globalThis

/**
 * Time for whatever happens by itself, as a popup that has its turn. Turns of the event loop instead of milliseconds: a
 * machine that is busy elsewhere misses none of them.
 */
export async function turns(count = 20): Promise<void> {
  for (let turn = 0; turn < count; turn++) await new Promise((resolve) => setTimeout(resolve))
}
