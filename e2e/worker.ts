import { test } from 'node:test'
import { finished, share } from './harness'

/** One of several that share the journeys, with one browser and one backend for all the files that it is given. */
const close = share()
process.on('message', async (file: string | null) => {
  if (file) {
    await import(file).catch((error) => test(file, () => Promise.reject(error)))
    await finished()
    process.send?.('next')
  } else {
    await close()
    process.disconnect()
  }
})
process.send?.('next')
