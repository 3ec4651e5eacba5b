import { useState } from 'react'
import { automationTesting } from '@/data/automation'
import type { ScreenProps } from '@/data/navigation/feature'
import { ERASE, NumberKey } from '@/ui/Keypad'
import { FormTemplate } from '@/ui/templates/FormTemplate'
import { Divider } from '../components/Divider'
import { InstallmentAmount } from '../installments/InstallmentAmount'
import type { InputAmountParams } from '../params'
import { typeAmount } from '../rules/bill'

const { BACKSPACE_BTN, NUMBER_KEY, PAYMENT_BTN } = automationTesting.TEST_ID.JORF_INSTALLMENT

const idOf = (key: string) => (key === ERASE ? BACKSPACE_BTN : `${NUMBER_KEY}-${key}`)

/** Another amount than the bill's, but never less than its least. */
export function InputAmount({ navigation, route }: ScreenProps<InputAmountParams>) {
  const { minimumPayment = 0, totalPayment = 0, setTotalPay } = route.params ?? {}
  const [amount, setAmount] = useState(totalPayment)
  const accept = () => {
    setTotalPay?.(amount)
    navigation.goBack()
  }
  return (
    <FormTemplate
      navigation={navigation}
      headerOptions={{ title: 'Ringkasan Angsuran', back: true }}
      footerOptions={{
        button: [
          {
            text: 'Lanjut Ke Pembayaran',
            full: true,
            disabled: amount < minimumPayment,
            onPress: accept,
            testID: PAYMENT_BTN,
          },
        ],
      }}
    >
      <InstallmentAmount amount={amount} minimal={minimumPayment} />
      <Divider />
      <NumberKey idOf={idOf} onPressKey={(key) => setAmount((old) => typeAmount(old, key))} />
    </FormTemplate>
  )
}
