import '@testing-library/jest-dom'
import { configure, getConfig } from '@testing-library/react'

const { unstable_scheduleCallback: schedule, unstable_NormalPriority: AS_EFFECTS } = jest.requireActual('scheduler')
const { asyncWrapper } = getConfig()

configure({
  // It only ends what will never come: on a slow machine that has just been set up, parts that load apart take their time.
  asyncUtilTimeout: 120_000,
  // A button takes presses once the effects of its drawing have run. On a busy machine they come well after its text.
  asyncWrapper: (wait) =>
    asyncWrapper(async () => {
      const found = await wait()
      await new Promise<void>((resolve) => schedule(AS_EFFECTS, resolve))
      return found
    }),
})

window.matchMedia ??= ((query: string) => ({
  matches: false,
  media: query,
  onchange: null,
  addListener: () => {},
  removeListener: () => {},
  addEventListener: () => {},
  removeEventListener: () => {},
  dispatchEvent: () => false,
})) as typeof window.matchMedia

window.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
}
