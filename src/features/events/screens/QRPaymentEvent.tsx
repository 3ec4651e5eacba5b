import { useEffect, useEffectEvent, useState } from 'react'
import type { ScreenProps } from '@/data/navigation/feature'
import { customNavigate } from '@/data/navigationHelpers'
import { alert } from '@/data/popups'
import { useEwalletsQuery } from '@/data/queries/qris'
import { afterModal, hideModal, showModal } from '@/data/queue'
import type { EventPaymentRecord } from '@/data/records/events'
import { store } from '@/data/store'
import APPCONST from '@/device/system/constants'
import { formatDate, formatEventDate } from '@/helpers/dates'
import { momentOf } from '@/helpers/deadline'
import { NavType } from '@/helpers/enums'
import { formatPrice } from '@/helpers/numbers'
import { QrisPage } from '@/ui/paying/QrisPage'
import { useQrisPayment } from '@/ui/paying/useQrisPayment'
import { ticketsChanged, useEventHowToPay, useEventPaymentStatus } from '../api/purchase'
import type { QrPaymentParams } from '../params'

const PATIENCE = 30

const showTooLate = (leave: () => void) =>
  showModal({
    popupType: 'bottom-sheet',
    title: 'Pembayaran melebihi batas waktu',
    text: 'Pembayaran kamu dianggap hangus dan tidak dapat dikembalikan. Silakan lakukan pembelian tiket ulang kembali.\n',
    iconName: 'iconPaymentFailed',
    buttonText: 'Ok',
    onButtonPress: () => {
      hideModal()
      afterModal(leave)
    },
  })

/** The code that pays an order of tickets. */
export function EventQRPayment({ navigation, route }: ScreenProps<QrPaymentParams>) {
  // It stays this payment, whatever other pages do with the slice meanwhile.
  const [record] = useState(() => (store.getState().event.eventPayment ?? {}) as EventPaymentRecord)
  const { transaction_id, type, event_date, event_time, payment: info = {} } = record
  const deadline = momentOf(info.expired_at)
  const ask = useEventPaymentStatus({ transaction_id, type })

  const payment = useQrisPayment({
    deadline,
    lock: { first: PATIENCE, next: PATIENCE },
    check: async () => {
      if (!(await ask())) throw { msg: 'Sistem masih menunggu pembayaran' }
    },
    onRefused: ({ msg }) => alert('Status', msg, 'iconPending'),
    onPaid: () => {
      void ticketsChanged()
      // The code is used up: back leads to the events.
      customNavigate(navigation, {
        navType: NavType.RESET,
        nextPage: ['Dashboard', 'LandingEvent', 'EventRegistrationSuccess'],
        customIndex: 2,
        nextParams: { type: 'payment' },
      })
    },
    onExpired: () => {
      void ticketsChanged()
      navigation.replace('LandingEvent')
    },
  })

  const tooLate = useEffectEvent(() => {
    if (deadline && deadline <= Date.now()) showTooLate(() => navigation.goBack())
  })
  useEffect(() => tooLate(), [])

  const handleBackPress = () => {
    if (!route.params?.resetNavStack) return navigation.goBack()
    customNavigate(navigation, {
      navType: NavType.RESET,
      nextPage: ['Dashboard', 'LandingEvent', 'LandingMyTicket'],
      customIndex: 2,
      nextParams: { tabIndex: 1 },
    })
  }

  const price = typeof info.price === 'string' ? info.price.split('.')[0] : info.price
  return (
    <QrisPage
      onBack={handleBackPress}
      qr={info.qr}
      title="Tiket Event"
      description={event_date ? formatEventDate(`${event_date} ${event_time ?? ''}`.trim(), 'DD MMMM YYYY, HH:mm') : ''}
      expires={deadline ? `Batas Bayar: ${formatDate(info.expired_at, APPCONST.dateFormat.paymentExpires24h)}` : ''}
      payment={payment}
      total={{ label: 'Tiket Event', value: formatPrice(price ?? '0') }}
      checkText="Konfirmasi"
      howToPay={useEventHowToPay(transaction_id).data}
      ewallets={useEwalletsQuery().data}
    />
  )
}
