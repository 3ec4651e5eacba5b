import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { appStore, modalAtom } from '@/data/atoms'
import { closeModals } from '../../../scripts/jest/closeModals'
import { flushPromises } from '../../../scripts/jest/flushPromises'
import { pressModal } from '../../../scripts/jest/pressModal'
import { ChangeMethodButton } from './ChangeMethodButton'

afterEach(closeModals)

async function press() {
  const handlers = { onChange: jest.fn(), onAlreadyPaid: jest.fn() }
  const page = render(<ChangeMethodButton {...handlers} />)
  fireEvent.click(screen.getByText('Ganti Metode Pembayaran'))
  await waitFor(() => expect(appStore.get(modalAtom).data?.title).toBe('Sudah membayar?'))
  return { ...page, ...handlers }
}

test.each([
  ['onButtonPressYes', 'onChange', 'onAlreadyPaid'],
  ['onButtonPressNo', 'onAlreadyPaid', 'onChange'],
] as const)('%s leads to %s only', async (button, called, other) => {
  const handlers = await press()
  pressModal(button)
  await waitFor(() => expect(handlers[called]).toHaveBeenCalledTimes(1))
  expect(handlers[other]).not.toHaveBeenCalled()
})

test('the question closes when the payment arrives and its page goes', async () => {
  const { unmount, onChange } = await press()
  unmount()
  await flushPromises(3)
  expect(appStore.get(modalAtom).visible).toBe(false)
  expect(onChange).not.toHaveBeenCalled()
})
