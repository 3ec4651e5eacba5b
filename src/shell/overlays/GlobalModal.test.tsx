import { act, fireEvent, render, screen } from '@testing-library/react'
import { Keyboard, Platform } from 'react-native'
import { AppStoreProvider } from '@/data/atoms'
import { hideModal, showModal } from '@/data/queue'
import { GlobalModal } from './GlobalModal'

afterEach(() => act(hideModal))

test('a button that closes its modal leaves the next one standing', async () => {
  render(<GlobalModal />, { wrapper: AppStoreProvider })
  act(() => {
    showModal({ title: 'first', buttonText: 'Tutup', onButtonPress: hideModal })
    showModal({ title: 'second' })
  })
  fireEvent.click(await screen.findByText('Tutup'))
  expect(await screen.findByText('second')).toBeTruthy()
})

test('a modal on a phone is not covered by the keyboard of the page beneath', async () => {
  jest.replaceProperty(Platform, 'OS', 'android')
  const dismiss = jest.spyOn(Keyboard, 'dismiss')
  render(<GlobalModal />, { wrapper: AppStoreProvider })
  act(() => showModal({ title: 'Password salah', buttonText: 'OK' }))
  await screen.findByText('Password salah')
  expect(dismiss).toHaveBeenCalledTimes(1)
})
