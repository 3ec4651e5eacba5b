import '@testing-library/jest-dom'
import { configure } from '@testing-library/react'

// On a machine that has just been set up, parts that load apart are slow to come.
configure({ asyncUtilTimeout: 20_000 })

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

// As for journeys: a busy machine gets a second try, and says why it needed one.
if (process.env.CI) jest.retryTimes(1, { logErrorsBeforeRetry: true })
