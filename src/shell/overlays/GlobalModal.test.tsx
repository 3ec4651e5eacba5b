import { act, fireEvent, render, screen } from '@testing-library/react'
import { AppStoreProvider } from '@/data/atoms'
import { hideModal, showModal } from '@/data/queue'
import { GlobalModal } from './GlobalModal'

test('a button that closes its modal leaves the next one standing', async () => {
  render(<GlobalModal />, { wrapper: AppStoreProvider })
  act(() => {
    showModal({ title: 'first', buttonText: 'Tutup', onButtonPress: hideModal })
    showModal({ title: 'second' })
  })
  fireEvent.click(await screen.findByText('Tutup'))
  expect(await screen.findByText('second')).toBeTruthy()
})
