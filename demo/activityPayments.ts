import type { activityEndpoints } from '@/data/endpoints/activity'
import type { homeEndpoints } from '@/data/endpoints/home'
import type { JorfInstallmentPayment, PendingBookingPayment } from '@/data/records/orders'
import { type Booking, bookingsOf } from './bookingState'
import { handlers } from './define'
import { PEOPLE } from './people'
import { part, state } from './state'

declare module './state' {
  interface State {
    installmentPayments: (JorfInstallmentPayment & { person: number })[]
  }
}

const DAY = 86_400_000

part('installmentPayments', () => {
  const payment = (period: number, daysAgo: number, payment_status: string) => ({
    id: 8000 + period * 10 + daysAgo,
    person: PEOPLE.budi,
    created_at: new Date(Date.now() - daysAgo * DAY).toISOString(),
    payment_status,
    no_kontrak: '0102240017',
    installment_period: period,
    total_installment: 1_240_000,
    installment_paid: 1_240_000,
    trx_refno: `JRF${8000 + period}${daysAgo}`,
  })
  return [payment(7, 0, 'PENDING'), payment(6, 29, 'PAID'), payment(6, 30, 'FAILED'), payment(5, 61, 'PAID')]
})

export const installmentHandlers = handlers<typeof activityEndpoints>({
  getJorfPaymentHistory: ({ user }) =>
    state.installmentPayments.filter(({ person }) => person === user.id).map(({ person: _, ...payment }) => payment),
})

const TEXTS = {
  dp: { title: 'DP belum dibayar', description: 'Selesaikan pembayaran DP supaya jadwalmu tetap aman.' },
  final: { title: 'Servis belum dibayar', description: 'Servis motormu sudah selesai. Yuk, selesaikan pembayarannya.' },
}

function pendingOf({ number, dp, bill }: Booking): PendingBookingPayment[] {
  const type = dp?.status === 'Pending' ? 'dp' : bill?.status === 'Pending' ? 'final' : undefined
  if (!type) return []
  const payment = type === 'dp' ? dp : bill
  return [
    {
      booking_number: number,
      type,
      status: payment?.status,
      payment_type: payment?.method ?? null,
      ...TEXTS[type],
      icon_name: 'iconPending',
      ok_button: 'Bayar',
      button_text: 'Bayar',
    },
  ]
}

export const activityPaymentHandlers = handlers<Pick<typeof homeEndpoints, 'checkPendingPayment'>>({
  checkPendingPayment: ({ user }) => bookingsOf(user).flatMap(pendingOf),
})
