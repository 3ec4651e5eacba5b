import { act, fireEvent, render, screen } from '@testing-library/react'
import { type ComponentType, createRef } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import FullPressable from 'react-native-web/dist/exports/Pressable/index.js'
import FullText from 'react-native-web/dist/exports/Text/index.js'
import FullView from 'react-native-web/dist/exports/View/index.js'

const styles = StyleSheet.create({ red: { color: 'red', padding: 4 }, wide: { padding: 8, flex: 1 } })

it.each<[string, ComponentType<object>, ComponentType<object>, object]>([
  ['a view', View, FullView, { style: [styles.red, styles.wide, { marginTop: 3 }], testID: 'box', nativeID: 'a' }],
  ['a view that lets touches through', View, FullView, { pointerEvents: 'box-none', 'aria-hidden': false }],
  ['a hidden view', View, FullView, { 'aria-hidden': true, accessible: false }],
  ['a list', View, FullView, { role: 'list', accessibilityLabel: 'Motor' }],
  ['a progress bar', View, FullView, { accessibilityRole: 'progressbar', 'aria-valuenow': 0, 'aria-live': 'polite' }],
  ['a choice outside a press area', View, FullView, { role: 'radio', 'aria-checked': false }],
  ['a measured view', View, FullView, { onLayout: () => {}, style: styles.red }],
  ['a text', Text, FullText, { children: 'Halo', style: styles.red, allowFontScaling: false }],
  ['a heading', Text, FullText, { children: 'Halo', role: 'heading', 'aria-level': 2 }],
  ['one line', Text, FullText, { children: 'Halo', numberOfLines: 1, selectable: true }],
  ['three lines', Text, FullText, { children: ['Halo ', <Text key="b">Budi</Text>], numberOfLines: 3 }],
  ['a view in a text', Text, FullText, { children: <View style={styles.red} /> }],
  [
    'a button',
    Pressable,
    FullPressable,
    { role: 'button', onPress: () => {}, style: () => styles.red, children: <Text>Ya</Text> },
  ],
  ['a switched-off button', Pressable, FullPressable, { role: 'button', disabled: true }],
  ['a choice', Pressable, FullPressable, { role: 'checkbox', 'aria-checked': true, hitSlop: 8 }],
  ['a switched-off choice', Pressable, FullPressable, { role: 'checkbox', disabled: true }],
  ['a backdrop', Pressable, FullPressable, { accessible: false, tabIndex: -1 }],
])('%s is drawn as the library draws it', (_, Own, Full, props) => {
  const draw = (Element: ComponentType<object>) => {
    const { container } = render(<Element {...props} />)
    for (const text of container.querySelectorAll('[dir=auto]')) text.removeAttribute('dir')
    return container
  }
  // The order of the attributes doesn't matter.
  expect(draw(Own).isEqualNode(draw(Full))).toBe(true)
})

it('presses the innermost of two areas, by finger and by key', () => {
  jest.useFakeTimers()
  const [outer, inner] = [jest.fn(), jest.fn()]
  const look = ({ pressed }: { pressed: boolean }) => ({ opacity: pressed ? 0.5 : 1 })
  render(
    <Pressable testID="outer" onPress={outer} style={look}>
      <Pressable testID="inner" role="checkbox" onPress={inner} style={look} />
    </Pressable>,
  )
  const [card, box] = [screen.getByTestId('outer'), screen.getByTestId('inner')]
  fireEvent.pointerDown(box)
  act(() => jest.runAllTimers())
  jest.useRealTimers()
  // What isn't prevented the browser hands on to the button around it.
  expect(fireEvent.keyDown(box, { key: 'Enter' })).toBe(false)
  fireEvent.click(box)
  expect([outer.mock.calls.length, inner.mock.calls.length]).toEqual([0, 2])
  expect([card.style.opacity, box.style.opacity]).toEqual(['1', '0.5'])
})

it('takes the end of a selection for no press', () => {
  const press = jest.fn()
  render(
    <Pressable testID="tick" role="checkbox" onPress={press}>
      <Text>Kirimi saya info promo</Text>
    </Pressable>,
  )
  const click = () => fireEvent.click(screen.getByTestId('tick'), { detail: 1 })
  getSelection()?.selectAllChildren(screen.getByText('Kirimi saya info promo'))
  click()
  expect(press).not.toHaveBeenCalled()
  getSelection()?.removeAllRanges()
  click()
  expect(press).toHaveBeenCalledTimes(1)
})

it('lets an element be measured by whoever refers to it', async () => {
  const [view, touch] = [createRef<View>(), createRef<View>()]
  const { unmount } = render(
    <View ref={view}>
      <Pressable ref={touch} />
    </View>,
  )
  for (const { current } of [view, touch])
    expect(await new Promise((resolve) => current?.measureInWindow((...place) => resolve(place)))).toEqual([0, 0, 0, 0])
  unmount()
  expect([view.current, touch.current]).toEqual([null, null])
})
