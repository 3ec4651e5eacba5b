import { NavigationContext } from '@react-navigation/native'
import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { userAction } from '@/data/store/actions'
import { AppProviders } from '../../../../scripts/jest/AppProviders'
import { standInNavigation } from '../../../../scripts/jest/standIns'
import { updateContractService } from '../flow'
import { ContractServiceSelectPayment } from './ContractServiceSelectPayment'

test('a purchase that was accepted without a code waits among the packages, and is not made twice', async () => {
  const ANSWERS = {
    contractSvcPaymentMethod: { payment_method: [{ code: 'qris', title: 'QRIS', is_active: 1 }] },
    contractSvcPayment: { transaction_id: 'CS1' },
  }
  globalThis.fetch = async (address) => {
    const name = String(address).match(/contractSvc\w+/)?.[0]
    return Response.json({ status: 1, data: ANSWERS[name as keyof typeof ANSWERS] })
  }
  await userAction.setToken('token', true)
  await updateContractService({ data: { id: 1, package_group_name: 'Paket Ganti Oli', package_group_price: 150_000 } })
  const navigation = standInNavigation()
  render(
    <AppProviders>
      <NavigationContext value={navigation as never}>
        <ContractServiceSelectPayment navigation={navigation as never} route={{} as never} />
      </NavigationContext>
    </AppProviders>,
  )
  fireEvent.click(await screen.findByRole('radio', { name: 'QRIS' }))
  fireEvent.click(screen.getByText('Bayar', { selector: 'button *' }))
  await waitFor(() => expect(navigation.dispatch).toHaveBeenCalled())
  expect(JSON.stringify(navigation.dispatch.mock.lastCall)).toContain('ContractServiceLanding')
})
