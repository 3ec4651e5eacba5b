import { fireEvent, render, screen } from '@testing-library/react'
import { onBack } from '@/device/back'
import { BottomModal } from '@/ui/BottomModal'
import { PopupBanner } from '@/ui/PopupBanner'

// A dialog without a name is read out as just that: "dialog".
test.each([
  ['Pilih Oli', <BottomModal key="" visible title="Pilih Oli" />],
  ['Promo', <PopupBanner key="" banner={{ id: 1 }} onClose={() => {}} onDetail={() => {}} />],
])('a screen reader hears "%s"', (name, dialog) => {
  render(dialog)
  expect(screen.getByLabelText(name)).toHaveAttribute('aria-modal', 'true')
})

test('the back button closes the window, and leaves the page beneath', () => {
  const [leave, close] = [jest.fn(() => true), jest.fn()]
  const off = onBack(leave)
  const press = () => {
    window.history.replaceState(null, '')
    fireEvent.popState(window)
  }
  const { rerender } = render(<BottomModal handleRequestClose={close} />)
  press()
  expect([leave.mock.calls.length, close.mock.calls.length]).toEqual([1, 0])
  rerender(<BottomModal visible handleRequestClose={close} />)
  press()
  expect([leave.mock.calls.length, close.mock.calls.length]).toEqual([1, 1])
  off()
})
