import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { BookingPaymentOption } from '@/data/records/booking'
import { Text } from '@/ui/kit/Text'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { FooterPrice } from '@/ui/paying/FooterPrice'
import { PaymentOptions } from '@/ui/paying/PaymentOptions'
import { appMetrics } from '@/ui/theme'

const METHODS: BookingPaymentOption[] = [{ title: 'QRIS', code: 'qris', is_active: 1 }]

interface Props {
  /** As it is to be read. */
  total: string
  onPay: () => unknown
}

/** Insurers take money by QRIS only. */
export function PaymentChoice({ total, onPay }: Props) {
  const [selectedId, setSelectedId] = useState<string>()
  return (
    <BaseTemplate
      darkWhite
      scrolling
      headerOptions={{ title: 'Bayar', back: true }}
      contentStyle={styles.page}
      footer={
        <FooterPrice
          title="Total Pembayaran"
          value={total}
          enabledButtonText="Bayar"
          isButtonDisable={!selectedId}
          onButtonPress={onPay}
        />
      }
    >
      <Text semibold size16 black role="heading" aria-level={2}>
        Pilih Metode Pembayaran
      </Text>
      <PaymentOptions options={METHODS} selectedId={selectedId} onSelect={({ code }) => setSelectedId(code)} />
    </BaseTemplate>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({ page: { gap: gutter.base, padding: gutter.base } })
