import { act, fireEvent, render, screen } from '@testing-library/react'
import type { ViewProps } from 'react-native'
import { AppStoreProvider } from '@/data/atoms'
import { hideLoading, showLoading } from '@/data/modals'
import { Button } from '@/ui/buttons/Button'
import { Modal } from '@/ui/kit/Modal'
import { Pages } from './Pages'

// React Native for Web ignores `onClickCapture`.
jest.mock('@/ui/pages/Coverable', () => ({
  Coverable: ({ onClickCapture, children }: ViewProps & { onClickCapture?: () => void }) => (
    <div onClickCapture={onClickCapture}>{children}</div>
  ),
}))

test('during a request, a screen reader can press a window above the loading overlay, but not the page', () => {
  const pressed: string[] = []
  const press = (text: string) => fireEvent.click(screen.getByText(text))
  const page = (hasWindow: boolean) => (
    <Pages>
      <Button text="Bayar" onPress={() => void pressed.push('page')} />
      <Modal visible={hasWindow}>
        <Button text="Tutup" onPress={() => void pressed.push('window')} />
      </Modal>
    </Pages>
  )
  const { rerender } = render(page(false), { wrapper: AppStoreProvider })
  act(() => showLoading())
  press('Bayar')
  expect(pressed).toEqual([])
  rerender(page(true))
  press('Tutup')
  expect(pressed).toEqual(['window'])
  rerender(page(false))
  press('Bayar')
  act(() => hideLoading())
  press('Bayar')
  expect(pressed).toEqual(['window', 'page'])
})
