import { examples } from '../server/asking'

examples({
  contractSvcPayment: {
    payment_method: 'orvelpay',
    reference_id: 1,
    regional_id: 1,
    motorcycle_id: 2002,
    contract_service: { id: 1, package_group_price: 349_000 },
  },
})
