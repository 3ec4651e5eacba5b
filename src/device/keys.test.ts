import { installSpaceKey } from './keys'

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
