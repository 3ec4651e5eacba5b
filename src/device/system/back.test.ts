import { onBack } from './back'
import { coverFrames } from './back.web'

const press = () =>
  new Promise((heard) => {
    addEventListener('popstate', heard, { once: true })
    history.back()
  })

it('asks the newest subscriber first, and nobody older once a press was handled', async () => {
  const asked: string[] = []
  const subscribe = (name: string, handles: boolean) =>
    onBack(() => {
      asked.push(name)
      return handles
    })
  subscribe('page', true)
  const closeSheet = subscribe('sheet', true)
  const closeHint = subscribe('hint', false)

  await press()
  expect(asked.splice(0)).toEqual(['hint', 'sheet'])
  closeSheet()
  await press()
  expect(asked.splice(0)).toEqual(['hint', 'page'])
  closeHint()
  await press()
  expect(asked.splice(0)).toEqual(['page'])
})

it('hears the next press after an embedded page was closed in which steps were taken', async () => {
  const page = jest.fn(() => true)
  const stop = onBack(page)
  for (let step = 0; step < 3; step++) history.pushState(history.state, '')
  coverFrames()
  await press()
  await press()
  expect(page).toHaveBeenCalledTimes(2)
  stop()
})

it('puts its own entry on a page that opened over the one of an earlier page', () => {
  history.replaceState({ rodanaBack: 1 }, '')
  const entries = history.length
  const navigation = { currentEntry: { index: 1 }, entries: () => [{ sameDocument: false }, { sameDocument: true }] }
  Object.assign(globalThis, { navigation })
  jest.isolateModules(() => void (require('./back') as typeof import('./back')).onBack(() => true))
  expect(history.length).toBeGreaterThan(entries)
})
