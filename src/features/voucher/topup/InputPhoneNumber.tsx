import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Input } from '@/ui/kit/Input'
import { Spinner } from '@/ui/kit/Spinner'
import { Text } from '@/ui/kit/Text'
import { appColors, appFonts, appMetrics } from '@/ui/theme'
import { ProviderLogo } from './ProviderLogo'
import type { TopupProvider } from './useEmoney'

interface InputPhoneNumberProps {
  phoneNumber?: string
  onChangePhone: (text: string) => void
  /** Logo of the operator that the number belongs to. */
  providerIcon?: string
  providerList?: TopupProvider[]
  phoneCreditErrorMsg?: string
  /** Asks again after an answer got lost. */
  onRetry?: () => void
  isLoading?: boolean
}

/** Whose phone gets the credit. */
export function InputPhoneNumber({
  phoneNumber = '',
  onChangePhone,
  providerIcon,
  providerList = [],
  phoneCreditErrorMsg,
  onRetry,
  isLoading,
}: InputPhoneNumberProps) {
  return (
    <View style={styles.form}>
      <View style={styles.field}>
        <Text semibold size12>
          Nomor Ponsel
        </Text>
        <View style={[styles.row, phoneCreditErrorMsg ? styles.wrong : null]}>
          <SvgIcon name="iconContact" />
          <Input
            value={phoneNumber}
            onChangeText={onChangePhone}
            placeholder="Masukkan Nomor Ponsel"
            accessibilityLabel="Nomor Ponsel"
            keyboardType="phone-pad"
            autoComplete="tel"
            style={styles.input}
          />
          {isLoading ? <Spinner size={20} /> : <ProviderLogo image={providerIcon} size={35} />}
        </View>
        {phoneCreditErrorMsg ? (
          <View style={styles.failure}>
            <Text size12 main role="alert" style={styles.message}>
              {phoneCreditErrorMsg}
            </Text>
            {onRetry ? (
              <BaseTouch onPress={onRetry} hitSlop={14}>
                <Text bold size12 main>
                  Coba Lagi
                </Text>
              </BaseTouch>
            ) : null}
          </View>
        ) : null}
      </View>
      {providerList.length ? (
        <View style={styles.field}>
          <Text size12>Berikut daftar provider yang dapat melakukan top up pulsa:</Text>
          <View style={styles.logos}>
            {providerList.map(({ id, name, image }) => (
              <ProviderLogo key={`${id}${name}`} image={image} size={25} />
            ))}
          </View>
        </View>
      ) : null}
    </View>
  )
}

const { gutter, rounded } = appMetrics
const { softGray, main, white, black } = appColors.collection

const styles = StyleSheet.create({
  form: { gap: gutter.base },
  field: { gap: gutter.small },
  row: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: softGray,
    borderRadius: rounded.base,
    backgroundColor: white,
  },
  wrong: { borderColor: main },
  input: { flex: 1, height: '100%', fontFamily: appFonts.family.semibold, fontSize: 16, color: black },
  failure: { flexDirection: 'row', gap: gutter.base },
  message: { flex: 1 },
  logos: { flexDirection: 'row', flexWrap: 'wrap', gap: gutter.small },
})
