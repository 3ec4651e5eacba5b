import { render } from '@testing-library/react'
import type { TextInputProps } from 'react-native'
import { Input } from './Input'

const mockField = jest.fn((_: TextInputProps) => null)
jest.mock('react-native-web/dist/exports/TextInput', () => (props: TextInputProps) => mockField(props))

// Android's screen reader reads the text of a field, or else its placeholder, or else its label. Then comes the hint.
test.each<[string, TextInputProps, string]>([
  ['nothing after the label', { accessibilityLabel: 'Nama' }, ''],
  ['the label after the text', { accessibilityLabel: 'Nama', value: 'Budi' }, 'Nama.'],
  ['the label after the placeholder', { accessibilityLabel: 'Harga minimum', placeholder: 'Rp 0' }, 'Harga minimum.'],
  ['no placeholder twice', { placeholder: 'Cari' }, ''],
  ['the placeholder after the text', { placeholder: 'Cari', value: 'Oli' }, 'Cari.'],
  ['no label of a password twice', { accessibilityLabel: 'Password', value: 'x', secureTextEntry: true }, ''],
  ['the error', { accessibilityLabel: 'Nama', accessibilityHint: 'Nama wajib diisi' }, 'Nama wajib diisi.'],
])("Android's screen reader reads %s", (_name, props, hint) => {
  render(<Input {...props} />)
  expect(mockField.mock.lastCall?.[0].accessibilityHint).toBe(hint)
})
