import { act, render } from '@testing-library/react'
import { StyleSheet } from 'react-native'
import type { TextProps } from '@/ui/kit/Text'
import { AutoSizeText } from './AutoSizeText.native'

const mockText = jest.fn((_: TextProps) => null)
jest.mock('@/ui/kit/Text', () => ({ Text: (props: TextProps) => mockText(props) }))

const lastProps = () => mockText.mock.lastCall?.[0] as TextProps
const fontSize = () => StyleSheet.flatten(lastProps().style).fontSize

it('gives a truncated name its smallest size, and the next name the usual one', () => {
  const nameOf = (name: string) => (
    <AutoSizeText fontSize={14} minFontSize={10} numberOfLines={1}>
      {name}
    </AutoSizeText>
  )
  const { rerender } = render(nameOf('Kabupaten Kepulauan Siau Tagulandang Biaro'))
  expect(fontSize()).toBe(14)
  act(() => lastProps().onTextLayout?.({ nativeEvent: { lines: [{ text: 'Kabupaten Kepulauan…' }] } } as never))
  expect(fontSize()).toBe(10)
  rerender(nameOf('Kota Bogor'))
  expect(fontSize()).toBe(14)
})

it.each([
  ['Perlengkapan', 1],
  ['Perlengkapan Berkendara', 2],
])('gives the text "%s" %i of two lines, as Android breaks a word before it shrinks it', (text, lines) => {
  render(
    <AutoSizeText fontSize={14} numberOfLines={2}>
      {text}
    </AutoSizeText>,
  )
  expect(lastProps()).toMatchObject({ numberOfLines: lines, adjustsFontSizeToFit: true })
})
