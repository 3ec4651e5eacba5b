import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { Provider } from 'react-redux'
import { RodanaQueryProvider, rodanaQueryClient } from '@/data/queries/queryClient'
import { store } from '@/data/store'
import { contractService } from '../flow'
import { PendingPurchases } from './PendingPurchases'

test('a purchase that was listed ten minutes ago has ten minutes less to be paid', async () => {
  const purchase = { transaction_id: 'CS1', type: 'qris', payment: { qr: 'x', countdown: 900 } }
  rodanaQueryClient.setQueryData(['dashboard', 'pending-payment-contract-service'], [purchase], {
    updatedAt: Date.now() - 600_000,
  })
  render(
    <Provider store={store}>
      <RodanaQueryProvider>
        <PendingPurchases heading="Paket Untukmu" />
      </RodanaQueryProvider>
    </Provider>,
  )
  fireEvent.click(screen.getByText(/Menunggu Pembayaran 00 : 0(5|4) : /))
  await waitFor(() => expect(contractService().transaction_id).toBe('CS1'))
  expect(contractService().payment?.countdown).toBeLessThanOrEqual(300)
})
