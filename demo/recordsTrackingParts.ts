import type { HotlinePurchase } from '@/data/records/tracking'
import { dayIn } from './days'
import { NETWORK, type Point } from './network'
import { contactsOf } from './networkDetails'
import { PEOPLE } from './people'
import { part } from './state'

/** Parts that a dealer had to order for somebody's motorcycle. */
interface HotlineOrder {
  buyer: number
  record: HotlinePurchase & { orderNumber: string; engineNumber: string }
}

declare module './state' {
  interface State {
    hotlineOrders: HotlineOrder[]
  }
}

part('hotlineOrders', () => {
  const dealer = NETWORK.find(({ kind }) => kind === 'dealer') as Point
  const { name, address } = dealer
  return [
    {
      buyer: PEOPLE.budi,
      record: {
        id: 1,
        orderNumber: 'HO-240031',
        engineNumber: 'AR16E1000101',
        dealer: { dealerName: name, dealerAddress: `${name}, ${address}` },
        dealer_information: { name, address, ...contactsOf(dealer) },
        sparepart: [
          {
            sparepartName: 'Lampu Depan LED Arka 160',
            sparepartCode: '33100-K1Z-A01',
            qty: 1,
            prosen: 60,
            estimationDateArrival: dayIn(6),
            note: 'Kaca bening',
          },
          {
            sparepartName: 'Spion Kanan',
            sparepartCode: '88210-K1Z-A00',
            qty: 2,
            prosen: 100,
            estimationDateArrival: dayIn(-1),
          },
        ],
      },
    },
  ]
})
