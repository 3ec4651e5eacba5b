import { createElement } from 'react'
import { appStore, loadingAtom, modalAtom } from '@/data/atoms'
import {
  askModal,
  hideLoading,
  hideModal,
  showLoading,
  showModal,
  showModalExpiredToken,
  whenFree,
  withdrawModal,
} from '@/data/queue'
import type { ModalOptions } from '@/data/records/modal'

const modal = () => {
  const { visible, data } = appStore.get(modalAtom)
  return visible ? data?.title : undefined
}
const overlay = () => {
  const { visible, options } = appStore.get(loadingAtom)
  return visible ? options?.type : undefined
}
const settle = () => jest.advanceTimersByTime(0)

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  for (let count = 0; count < 10; count++) {
    hideModal()
    hideLoading()
    jest.advanceTimersByTime(20_000)
  }
  jest.useRealTimers()
})

test('modals come one after another; replacing one brings up the next at once', () => {
  showModal({ title: 'first' })
  showModal({ title: 'second' })
  settle()
  expect(modal()).toBe('first')
  hideModal()
  settle()
  expect(modal()).toBe('second')
  showModal({ title: 'third' }, { replace: true })
  settle()
  expect(modal()).toBe('third')
})

test.each<[string, () => ModalOptions]>([
  ['a question', () => ({ title: 'Save?', text: 'For later' })],
  ['a text alone', () => ({ text: 'Words alone' })],
  ['a text that is drawn', () => ({ title: 'Why?', text: createElement('b', null, 'Because') })],
  ['a sheet', () => ({ popupType: 'bottom-sheet', adContent: createElement('p') })],
])('a double tap shows %s once; asked again later, it is another one', (_, options) => {
  const isShown = () => appStore.get(modalAtom).visible
  const ask = () => showModal(options())
  ask()
  ask()
  settle()
  expect(isShown()).toBe(true)
  hideModal()
  settle()
  expect(isShown()).toBe(false)
  ask()
  settle()
  expect(isShown()).toBe(true)
})

describe('whoever waits for an answer gets one', () => {
  const QUESTION = { title: 'Pay more?', text: '425 to 850' }
  const shown = () => appStore.get(modalAtom).data ?? {}
  const press = (button: 'onButtonPressYes' | 'onButtonPressNo') => {
    const { [button]: handler } = shown()
    hideModal()
    handler?.()
  }

  test.each<[string, boolean, () => unknown]>([
    ['yes', true, () => press('onButtonPressYes')],
    ['no', false, () => press('onButtonPressNo')],
    ['its page has gone', false, () => withdrawModal(shown())],
    ['another modal takes its place', false, () => showModal({ title: 'News' }, { replace: true })],
    ['the session ends', false, () => showModalExpiredToken({ title: 'expired' })],
    [
      'a request begins, and gives its place back',
      true,
      () => {
        showLoading({ type: 'block' })
        settle()
        hideLoading()
        settle()
        press('onButtonPressYes')
      },
    ],
  ])('%s', async (_, expected, end) => {
    const answer = askModal(QUESTION)
    settle()
    end()
    settle()
    expect(await answer).toBe(expected)
  })

  test.each([
    ['it is asked twice', () => void askModal(QUESTION)],
    ['the session has ended', () => showModalExpiredToken({ title: 'expired' })],
  ])('although the question is not shown: %s', async (_, before) => {
    before()
    const answer = askModal(QUESTION)
    settle()
    expect(await answer).toBe(false)
  })
})

test('the overlay stays until the last request has ended and never goes below none', () => {
  showLoading({ type: 'block' })
  showLoading({ type: 'block' })
  hideLoading()
  expect(overlay()).toBe('block')
  hideLoading()
  hideLoading()
  expect(overlay()).toBeUndefined()
  showLoading({ type: 'block' })
  expect(overlay()).toBe('block')
})

test('a modal takes the place of the overlay, and the ends of interrupted requests change nothing', () => {
  showLoading({ type: 'block' })
  showModal({ title: 'error' })
  settle()
  expect([modal(), overlay()]).toEqual(['error', undefined])
  hideLoading()
  expect(modal()).toBe('error')
})

test('an overlay takes the place of a message that nobody has read, and gives it back before those that wait', () => {
  showModal({ title: 'message' })
  settle()
  showModal({ title: 'next message' })
  showLoading({ type: 'block' })
  settle()
  expect([modal(), overlay()]).toEqual([undefined, 'block'])
  hideLoading()
  settle()
  expect([modal(), overlay()]).toEqual(['message', undefined])

  showLoading({ type: 'block' })
  hideLoading()
  settle()
  expect([modal(), overlay()]).toEqual(['message', undefined])
  hideModal()
  settle()
  expect(modal()).toBe('next message')
})

test('a request that repeats itself has one failure to tell', () => {
  const fail = () => {
    showLoading({ type: 'block' })
    settle()
    showModal({ title: 'Terjadi kesalahan', text: 'No network' })
    hideLoading()
    settle()
  }
  fail()
  fail()
  fail()
  expect(modal()).toBe('Terjadi kesalahan')
  hideModal()
  settle()
  expect(modal()).toBeUndefined()
})

test('a "bar" request draws nothing, removes no modal and takes no overlay away', () => {
  showModal({ title: 'question' })
  settle()
  showLoading({ type: 'bar' })
  settle()
  expect(modal()).toBe('question')
  hideModal()
  hideLoading('bar')

  showLoading({ type: 'block' })
  showLoading({ type: 'bar' })
  expect(overlay()).toBe('block')
  hideLoading()
  expect(overlay()).toBe('bar')
  hideLoading('bar')
  expect(overlay()).toBeUndefined()
})

test('many expired requests show one notice, which ordinary errors and loading requests leave alone', () => {
  showModal({ title: 'error before' })
  const pressed = jest.fn()
  showModalExpiredToken({ title: 'expired', onButtonPress: pressed })
  showModalExpiredToken({ title: 'expired again' })
  showModal({ title: 'error after' })
  showLoading({ type: 'block' })
  settle()
  expect(modal()).toBe('expired')

  appStore.get(modalAtom).data?.onButtonPress?.()
  settle()
  expect(pressed).toHaveBeenCalledTimes(1)
  expect(modal()).toBeUndefined()
  hideLoading()
})

test.each([
  ['its button', () => appStore.get(modalAtom).data?.onButtonPress?.()],
  ['anything else', () => hideModal()],
])('the notice may come again ten seconds after it went by %s', (_name, leave) => {
  showModalExpiredToken({ title: 'expired' })
  leave()
  showModalExpiredToken({ title: 'too soon' })
  jest.advanceTimersByTime(9999)
  expect(modal()).toBeUndefined()
  jest.advanceTimersByTime(1)
  showModalExpiredToken({ title: 'next session' })
  expect(modal()).toBe('next session')
})

test('what a message opens waits for the request that blocks, and for the question that this one ends in', () => {
  const open = jest.fn()
  whenFree(open)
  expect(open).toHaveBeenCalledTimes(1)
  showLoading({ type: 'block' })
  whenFree(open)
  hideLoading()
  showModal({ title: 'Pay again?' })
  jest.advanceTimersByTime(1000)
  expect([modal(), open.mock.calls.length]).toEqual(['Pay again?', 1])
  hideModal()
  jest.advanceTimersByTime(1000)
  expect(open).toHaveBeenCalledTimes(2)
})
