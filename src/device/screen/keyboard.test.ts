import { act, renderHook } from '@testing-library/react'
import { goOnIn, installSpaceKey, useKeyboardUp } from './keyboard'

test('the space bar presses what looks like a tick or a choice, and leaves text fields alone', () => {
  installSpaceKey()
  document.body.innerHTML = '<div role="checkbox" tabindex="0"></div><input />'
  const pressed: string[] = []
  document.body.addEventListener('click', ({ target }) => pressed.push((target as Element).tagName))
  const isTaken = [...document.body.children].map(
    (node) => !node.dispatchEvent(new KeyboardEvent('keydown', { key: ' ', bubbles: true, cancelable: true })),
  )
  expect([isTaken, pressed]).toEqual([[true, false], ['DIV']])
})

test('the keyboard goes on in what has opened only where it has lost its place', () => {
  document.body.innerHTML = '<input /><div tabindex="-1"></div>'
  const [field, opened] = document.body.children
  ;(field as HTMLElement).focus()
  goOnIn(opened)
  expect(document.activeElement).toBe(field)
  field?.remove()
  goOnIn(opened)
  expect(document.activeElement).toBe(opened)
})

test('a window that gets lower while somebody types has the keyboard beneath; a turned or a smaller one has not', () => {
  document.body.innerHTML = '<input />'
  const field = document.querySelector('input')
  const { result } = renderHook(useKeyboardUp)
  const resize = (innerWidth: number, innerHeight: number) => {
    act(() => {
      Object.assign(window, { innerWidth, innerHeight })
      window.dispatchEvent(new Event('resize'))
    })
    return result.current
  }
  resize(360, 640)
  expect(resize(360, 380)).toBe(false)
  field?.focus()
  expect(resize(360, 640)).toBe(false)
  expect(resize(360, 380)).toBe(true)
  expect(resize(640, 360)).toBe(false)
  expect(resize(360, 640)).toBe(false)
})
