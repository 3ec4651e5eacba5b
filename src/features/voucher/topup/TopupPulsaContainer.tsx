import { StyleSheet, View } from 'react-native'
import { FORMIKVALIDATION } from '@/helpers/validators'
import { appMetrics } from '@/ui/theme'
import { confirmTopup } from './exchange'
import { InputPhoneNumber } from './InputPhoneNumber'
import { NominalGrid } from './NominalGrid'
import type { TopupProvider } from './useEmoney'
import { usePhoneCredit } from './usePhoneCredit'

/** Phone credit on one page: the number, and as soon as its operator is known the amounts. */
export function TopupPulsaContainer({ data }: { data?: TopupProvider[] }) {
  const credit = usePhoneCredit({ delay: 800, validate: FORMIKVALIDATION.validatePhoneNumber })
  const { phoneNumber, providerIcon, phoneCreditList } = credit
  return (
    <View style={styles.form}>
      <InputPhoneNumber
        phoneNumber={phoneNumber}
        onChangePhone={credit.setPhoneNumber}
        providerIcon={providerIcon}
        providerList={data}
        phoneCreditErrorMsg={credit.phoneCreditErrorMsg}
        onRetry={credit.retry}
        isLoading={credit.providerLoading}
      />
      {phoneCreditList.length ? (
        <NominalGrid
          kind="pulsa"
          title="Pilihan Nominal Pulsa"
          nominals={phoneCreditList}
          onSelect={(nominal) => confirmTopup({ kind: 'pulsa', nominal, phoneNumber, image: providerIcon })}
        />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({ form: { gap: appMetrics.gutter.large } })
