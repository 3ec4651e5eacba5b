import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { createRef, useState } from 'react'
import { Text } from '@/ui/kit/Text'
import { FormSheet, type FormSheetHandle, type FormSheetProps } from './FormSheet'

const pressBack = () => act(() => window.dispatchEvent(new PopStateEvent('popstate')))
const gone = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull(), { timeout: 2000 })

function Owner({ onClose, ...props }: FormSheetProps) {
  const [visible, setVisible] = useState(true)
  const close = () => {
    setVisible(false)
    onClose?.()
  }
  return (
    <FormSheet
      header={{ title: 'Tambah Motor', closeButton: true, onClose: close }}
      {...props}
      visible={visible}
      onClose={close}
    >
      <Text>Isi</Text>
    </FormSheet>
  )
}

beforeEach(() => window.history.replaceState(null, ''))

test('is a dialog with the title as its name, and takes the focus', () => {
  render(<Owner />)
  expect(screen.getByRole('dialog', { name: 'Tambah Motor' })).toHaveFocus()
})

test.each([
  ['the back button', pressBack],
  ['the Escape key', () => fireEvent.keyDown(document, { key: 'Escape' })],
])('%s closes it, and says so once', async (_, close) => {
  const onClose = jest.fn()
  render(<Owner onClose={onClose} />)
  close()
  await gone()
  expect(onClose).toHaveBeenCalledTimes(1)
})

test('leaves the back button to the screen when told so', () => {
  render(<Owner disableBackHandler />)
  pressBack()
  fireEvent.keyDown(document, { key: 'Escape' })
  expect(screen.getByRole('dialog')).toBeInTheDocument()
})

test('opens and closes by its handle, without a word from its owner', async () => {
  const sheet = createRef<FormSheetHandle>()
  const onClose = jest.fn()
  render(
    <FormSheet ref={sheet} onClose={onClose}>
      <Text>Isi</Text>
    </FormSheet>,
  )
  expect(screen.queryByText('Isi')).toBeNull()
  act(() => sheet.current?.expand())
  expect(screen.getByText('Isi')).toBeInTheDocument()
  act(() => sheet.current?.close())
  await gone()
  expect(onClose).toHaveBeenCalledTimes(1)
})

test('hands the keyboard back to where it was', async () => {
  const opener = document.body.appendChild(document.createElement('button'))
  opener.focus()
  render(<Owner />)
  fireEvent.keyDown(document, { key: 'Escape' })
  await gone()
  expect(opener).toHaveFocus()
})
