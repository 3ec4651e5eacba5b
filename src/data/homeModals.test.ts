import { answeredOffersAtom, appStore, currentRouteAtom, modalAtom } from '@/data/atoms'
import { createModalQueue } from '@/data/homeModals'
import { afterModal, hideLoading, hideModal, showLoading, showModal } from '@/data/queue'

beforeEach(() => {
  jest.useFakeTimers()
  appStore.set(answeredOffersAtom, new Set())
})
afterEach(() => jest.useRealTimers())

const title = () => {
  jest.advanceTimersByTime(1000)
  const { visible, data } = appStore.get(modalAtom)
  return visible ? data?.title : undefined
}

test('modals come by priority, each once, whatever way the one before was closed', () => {
  const queue = createModalQueue(() => true)
  const stop = queue.connect()
  const shown: string[] = []
  const add = (id: string, priority: number) =>
    queue.addToQueue({ id, priority, modalOptions: { title: id }, onShown: () => shown.push(id) })
  queue.startQueue()
  expect(title()).toBeUndefined()

  showModal({ title: 'somebody else' })
  add('a', 2)
  add('b', 1)
  add('c', 2)
  add('b', 0)
  queue.startQueue()
  expect([title(), shown.length]).toEqual(['somebody else', 0])

  const order: unknown[] = []
  for (let count = 0; count < 4; count++) {
    hideModal()
    order.push(title())
  }
  expect(order).toEqual(['b', 'a', 'c', undefined])
  expect(shown).toEqual(['b', 'a', 'c'])

  add('a', 1)
  add('d', 1)
  queue.startQueue()
  expect(title()).toBe('d')
  stop()
  expect(title()).toBeUndefined()
})

/** A home page that shows the first of two modals. */
function openHome() {
  const page = { isHome: true }
  const queue = createModalQueue(() => page.isHome)
  const stop = queue.connect()
  for (const id of ['first', 'second']) queue.addToQueue({ id, priority: 1, modalOptions: { title: id } })
  queue.startQueue()
  expect(title()).toBe('first')
  return { queue, stop, page }
}

test('the result of what a modal asked for comes before the next one', () => {
  appStore.set(currentRouteAtom, 'Landing')
  const { stop } = openHome()
  hideModal()
  afterModal(() => showLoading({ type: 'block' }))
  expect(title()).toBeUndefined()
  hideLoading('block')
  showModal({ title: 'result' })
  expect(title()).toBe('result')
  hideModal()
  expect(title()).toBe('second')
  hideModal()
  stop()
})

test('what a modal leads to stays free of the next one, which waits for the home page', () => {
  const { queue, stop, page } = openHome()

  hideModal()
  afterModal(() => {
    page.isHome = false
  })
  expect(title()).toBeUndefined()
  page.isHome = true
  queue.startQueue()
  expect(title()).toBe('second')

  page.isHome = false
  appStore.set(currentRouteAtom, 'Inbox')
  expect(title()).toBeUndefined()
  page.isHome = true
  queue.startQueue()
  expect(title()).toBe('second')

  // One that still waits behind somebody else's modal doesn't follow to the other page either.
  hideModal()
  queue.addToQueue({ id: 'third', priority: 1, modalOptions: { title: 'third' } })
  showModal({ title: 'an error' })
  queue.startQueue()
  expect(title()).toBe('an error')
  page.isHome = false
  appStore.set(currentRouteAtom, 'MyMotor')
  hideModal()
  expect(title()).toBeUndefined()
  page.isHome = true
  queue.startQueue()
  expect(title()).toBe('third')
  stop()
})

test('a modal that an overlay sets aside comes back, and still leaves with its page', () => {
  const { stop, page } = openHome()
  showLoading({ type: 'block' })
  expect(title()).toBeUndefined()
  hideLoading()
  expect(title()).toBe('first')

  showLoading({ type: 'block' })
  page.isHome = false
  appStore.set(currentRouteAtom, 'Inbox')
  hideLoading()
  expect(title()).toBeUndefined()
  stop()
})

test('what was answered stays away from a home page that opens anew; what only left with its page comes again', () => {
  const first = openHome()
  first.stop()
  const second = openHome()
  hideModal()
  expect(title()).toBe('second')
  second.stop()

  const queue = createModalQueue(() => true)
  const stop = queue.connect()
  for (const id of ['first', 'second']) queue.addToQueue({ id, priority: 1, modalOptions: { title: id } })
  queue.startQueue()
  expect(title()).toBe('second')
  stop()
})
