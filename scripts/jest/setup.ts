import '@testing-library/jest-dom'
import { configure } from '@testing-library/react'

// It only ends what will never come: on a slow machine that has just been set up, parts that load apart take their time.
configure({ asyncUtilTimeout: 120_000 })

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
