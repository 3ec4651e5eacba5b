import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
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

test.each(['default', 'bottom-sheet'] as const)(
  'the page beneath a %s modal hears nothing of the second half of a double tap',
  async (popupType) => {
    render(<GlobalModal />, { wrapper: AppStoreProvider })
    act(() => showModal({ popupType, title: 'Lanjutkan transaksi?', buttonYes: 'Lanjut' }))
    fireEvent.click(await screen.findByText('Lanjut'))
    expect(screen.getByTestId('tapShield')).toBeVisible()
    await waitFor(() => expect(screen.queryByTestId('tapShield')).toBeNull())
  },
)
