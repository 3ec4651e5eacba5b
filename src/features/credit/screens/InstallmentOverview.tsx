import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useNeeded } from '@/data/hooks/useNeeded'
import type { ScreenProps } from '@/data/navigation/feature'
import type { JorfContractInquiry } from '@/data/records/credit'
import { automationTesting } from '@/data/testIds'
import { getJorfValueInObject } from '@/helpers/lists'
import { formatPrice } from '@/helpers/numbers'
import { maskName } from '@/helpers/texts'
import { Button } from '@/ui/buttons/Button'
import { Text } from '@/ui/kit/Text'
import { FormTemplate } from '@/ui/pages/FormTemplate'
import { appMetrics } from '@/ui/theme'
import { billVisited, isBillPaid, openBill } from '../api/installments'
import { Divider } from '../components/Divider'
import { Fold } from '../components/Fold'
import { type Row, Rows } from '../components/Rows'
import { InstallmentAmount } from '../installments/InstallmentAmount'
import { WalletRow } from '../installments/WalletRow'
import type { OverviewParams } from '../params'
import { billingRequest } from '../rules/bill'

/** Among what is over, the page of paid installments. */
const RECEIPTS = { mainTabIndex: 1, tabIndex: 3 }

/** Whoever comes back from the page of a bill may have paid there. */
function useIsPaid(bill?: JorfContractInquiry) {
  const [isPaid, setPaid] = useState(false)
  const [wasOpened, setOpened] = useState(false)
  const look = useEffectEvent(async () => {
    if (!bill || !wasOpened) return
    billVisited()
    if (await isBillPaid(bill)) setPaid(true)
  })
  useFocusEffect(useCallback(() => void look(), []))
  return { isPaid, opened: () => setOpened(true) }
}

/** The bill of a contract, how much of it is to be paid, and the way to the page on which that happens. */
export function InstallmentOverview({ navigation, route }: ScreenProps<OverviewParams>) {
  const [bill] = useState(route.params?.objectData)
  const [amount, setAmount] = useState(bill?.total_price ?? 0)
  useNeeded(navigation, bill)
  const { isPaid, opened } = useIsPaid(bill)
  if (!bill) return null

  const changeAmount = () =>
    navigation.navigate('InputAmount', {
      minimumPayment: bill.minimum_payment,
      totalPayment: amount,
      setTotalPay: setAmount,
    })
  const pay = async () => {
    try {
      const url = await openBill(billingRequest(bill, amount))
      opened()
      navigation.navigate('WebViewContainer', {
        url,
        title: 'Jorf Billing',
        javaScriptEnabled: true,
        domStorageEnabled: true,
      })
    } catch {
      // The request has told why.
    }
  }

  return (
    <FormTemplate
      headerOptions={{ title: 'Ringkasan Angsuran', back: true }}
      renderFooter={
        <View style={styles.footer}>
          <View style={styles.half}>
            <Text bold size12>
              {isPaid ? 'Sudah dibayar' : 'Total Pembayaran'}
            </Text>
            <Text bold size18 black>
              {formatPrice(amount)}
            </Text>
          </View>
          <Button
            full
            text={isPaid ? 'Lihat Riwayat' : 'Bayar'}
            onPress={isPaid ? () => navigation.navigate('Activity', RECEIPTS) : pay}
            testID={automationTesting.TEST_ID.JORF_INSTALLMENT.PAYMENT_BTN}
            style={styles.half}
          />
        </View>
      }
    >
      {isPaid ? null : (
        <>
          <InstallmentAmount titleBold amount={amount} minimal={bill.minimum_payment} onPress={changeAmount} />
          <Divider />
        </>
      )}
      <DataWrapper title="Pemilik Nomor Kontrak" data={ownerRows(bill)} />
      <Divider />
      <DataWrapper title="Detail Angsuran" data={detailRows(bill)} />
      <Divider />
      <WalletRow />
    </FormTemplate>
  )
}

const DataWrapper = ({ title, data }: { title: string; data: Row[] }) => (
  <Fold title={title}>
    <Rows dashed rows={data} />
  </Fold>
)

const ownerRows = ({ additional_data, beneficiary_number }: JorfContractInquiry): Row[] => [
  { label: 'Nama Pemilik', value: maskName(getJorfValueInObject('beneficiaryName', additional_data)) },
  { label: 'Nomor Kontrak', value: beneficiary_number },
]

function detailRows({ additional_data, type }: JorfContractInquiry): Row[] {
  const line = (label: string, key: string) => ({ label, value: getJorfValueInObject(key, additional_data) })
  return [
    line('Jatuh Tempo', 'dueDate'),
    line('Pembayaran Ke-', 'installmentNumber'),
    { label: 'Tipe Angsuran', value: type },
    line('Nominal Angsuran', 'installmentAmount'),
    line('Denda Angsuran', 'outstandingPenalty'),
    { ...line('Total Biaya Angsuran', 'totalPrice'), isBold: true },
  ]
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', alignItems: 'center', gap: gutter.base, padding: gutter.base },
  half: { flex: 1 },
})
