import { NavigationContext } from '@react-navigation/native'
import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { appStore, modalAtom } from '@/data/atoms'
import { FETCH } from '@/data/fetch'
import { AppProviders } from '../../../../scripts/jest/AppProviders'
import { closeModals } from '../../../../scripts/jest/closeModals'
import { standInNavigation } from '../../../../scripts/jest/standIns'
import { checkPaid } from '../api/held'
import { openPurchasePayment } from '../purchase/payment'
import { keepRenewal } from '../renewal/record'
import { InsurancePurchaseQris } from './InsurancePurchaseQris'
import { InsuranceRenewalPayment } from './InsuranceRenewalPayment'

afterEach(closeModals)

const navigation = standInNavigation()
const open = (page: React.ReactNode) =>
  render(
    <AppProviders>
      <NavigationContext value={navigation as never}>{page}</NavigationContext>
    </AppProviders>,
  )

test('a renewal that is still to be paid says so, also without the time that is left', async () => {
  await keepRenewal({ payment: { qr: 'QR' } })
  jest.spyOn(FETCH, 'checkStatusInsuranceRenewal').mockResolvedValue({ status: 1, msg: 'Menunggu', data: {} })
  open(<InsuranceRenewalPayment navigation={navigation as never} route={{} as never} />)
  fireEvent.click(screen.getByText('Lanjut'))
  await waitFor(() => expect(appStore.get(modalAtom).data).toMatchObject({ title: 'Info', text: 'Menunggu' }))
})

test('a fresh code can be paid whatever zone its end is told in', () => {
  // Read as the time of Western Indonesia it is seven hours ago.
  const expired_at = new Date(Date.now() + 600_000).toISOString().slice(0, 19).replace('T', ' ')
  const params = { id: 1, motorId: 1, qrCode: 'QR', expiryTime: 600, expired_at }
  open(<InsurancePurchaseQris navigation={navigation as never} route={{ params } as never} />)
  expect(screen.getByText(/00 : (10 : 00|09 : 5\d)/)).toBeTruthy()
})

test.each([
  ['PENDING', 'InsurancePurchaseQris'],
  ['pending', 'InsurancePurchaseQris'],
  [null, 'InsurancePurchasePaymentList'],
])('a purchase whose payment is %s is paid on %s', (status, page) => {
  openPurchasePayment(navigation as never, { id: 1 }, status)
  expect(navigation.navigate).toHaveBeenLastCalledWith(page, expect.anything())
})

const POLICY = { id: 7 }
test.each([
  ['waits for its money', { data: [POLICY], transaction: [{ id: 1, status: 'accepted' }] }, false],
  ['is active', { data: [], transaction: [{ id: '1', status: 'ACTIVE' }] }, true],
  ['has become a policy', { data: [POLICY], transaction: [] }, true],
  ['came to nothing', { data: [], transaction: [] }, false],
  ['is in no answer', {}, false],
])('whether a purchase is paid that %s', async (_what, answer, isPaid) => {
  jest.spyOn(FETCH, 'getMotorInsurance').mockResolvedValue({ status: 1, ...answer } as never)
  const outcome = checkPaid(1, 'motor', 3).then(
    () => true,
    () => false,
  )
  expect(await outcome).toBe(isPaid)
})
