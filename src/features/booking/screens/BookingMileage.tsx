import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { blocking } from '@/data/blocking'
import type { ScreenProps } from '@/data/navigation/feature'
import { alert } from '@/data/popups'
import { useAppSelector } from '@/data/store'
import { bookingAction, userAction } from '@/data/store/actions'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/telemetry'
import { useNeeded, useUpdateMileageMutation } from '@/features/motor'
import { onlyNumber } from '@/helpers/numbers'
import { Input } from '@/ui/Input'
import { Text } from '@/ui/kit/Text'
import { FormTemplate } from '@/ui/templates/FormTemplate'
import { appMetrics } from '@/ui/theme'

/** Corrects the mileage before a booking, which begins anew with it. */
export function BookingMileage({ navigation }: ScreenProps) {
  const { torveSelected, motorSelected, contractSvcPackageSelected } = useAppSelector(({ booking }) => booking)
  const [mileage, setMileage] = useState(String(motorSelected?.mileage ?? ''))
  const { mutateAsync: saveMileage } = useUpdateMileageMutation()
  // As it was opened: saving empties the booking for a moment.
  const [isFilledIn] = useState(Boolean(motorSelected))
  useNeeded(navigation, isFilledIn)
  const id = motorSelected?.id ?? null
  useEffect(() => {
    appInsights.userOpenScreen(ANALYTICS_SCREEN_NAME.inputKmBooking, { id, id_motor: id })
  }, [id])
  useEffect(() => () => void userAction.set({ isClaimWarranty: false }), [])

  const save = blocking(async () => {
    try {
      await saveMileage({ engine_number: motorSelected?.engine_number ?? null, mileage })
    } catch {
      alert('Terjadi Kesalahan', 'Silakan coba lagi')
      return
    }
    await bookingAction.reset()
    await bookingAction.set({ torveSelected, motorSelected, contractSvcPackageSelected, mileage })
    navigation.navigate('BookingForm')
  })

  return (
    <FormTemplate
      navigation={navigation}
      headerOptions={{ title: 'Kilometer', back: true }}
      footerOptions={{
        position: 'fixed',
        button: [{ text: 'Lanjut', full: true, disabled: !(Number(mileage) > 0), onPress: save }],
      }}
    >
      <View style={styles.page}>
        <Text semibold size16 black role="heading" aria-level={1}>
          Perbaharui Kilometer
        </Text>
        <Input
          label="Kilometer"
          value={mileage}
          keyboardType="numeric"
          returnKeyType="done"
          maxLength={6}
          autoFocus
          onChangeText={(text) => setMileage(onlyNumber(text))}
        />
      </View>
    </FormTemplate>
  )
}

const styles = StyleSheet.create({ page: { gap: appMetrics.gutter.base, padding: appMetrics.gutter.base } })
