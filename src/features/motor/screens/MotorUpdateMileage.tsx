import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { blocking } from '@/data/blocking'
import type { ScreenProps } from '@/data/navigation/feature'
import { NAVIGATION_LIST } from '@/data/navigation/list'
import { useAppSelector } from '@/data/store'
import { bookingAction } from '@/data/store/actions'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/telemetry'
import { sanitizer } from '@/helpers/sanitizer'
import { Input } from '@/ui/Input'
import { Text } from '@/ui/kit/Text'
import { FormTemplate } from '@/ui/templates/FormTemplate'
import { appMetrics } from '@/ui/theme'
import type { UpdateMileageParams } from '../params'
import { useMotorCreationAPI } from '../useMotorCreationAPI'
import { useNeeded } from '../useNeeded'

/** How far the motorcycle has gone: a grading and a booking both want to know. */
export function MotorUpdateMileage({ navigation, route }: ScreenProps<UpdateMileageParams>) {
  const { update_for, motor_id } = route.params ?? {}
  const { motorSelected, torveSelected, contractSvcPackageSelected } = useAppSelector(({ booking }) => booking)
  const engine_number = route.params?.engine_number || motorSelected?.engine_number
  const id = motor_id || motorSelected?.id
  const isForGrading = update_for === 'motor-certification'
  // As it was opened: saving empties the booking for a moment.
  const [subject] = useState(isForGrading ? id : engine_number)
  useNeeded(navigation, subject)
  const { updateMileage } = useMotorCreationAPI(navigation)
  const [mileage, setMileage] = useState('')
  useEffect(() => {
    appInsights.userOpenScreen(ANALYTICS_SCREEN_NAME.inputKmBooking, { id, id_motor: id })
  }, [id])

  /** The booking begins anew with the mileage; it goes on even when that could not be saved. */
  const book = blocking(async () => {
    await updateMileage({ engine_number, mileage })
    await bookingAction.reset()
    await bookingAction.set({ torveSelected, motorSelected, contractSvcPackageSelected, mileage })
    navigation.navigate('BookingForm')
  })
  const goOn = () =>
    isForGrading
      ? navigation.navigate(NAVIGATION_LIST.MOTOR_CERTIFICATION_CONFIRMATION, {
          motorId: motor_id,
          engine_number,
          mileage,
          update_for,
        })
      : book()

  return (
    <FormTemplate
      headerOptions={{ title: 'Kilometer', back: true }}
      footerOptions={{ button: [{ text: 'Lanjut', full: true, disabled: !(Number(mileage) > 0), onPress: goOn }] }}
    >
      <View style={styles.body}>
        <Text size14>
          {isForGrading ? 'Masukkan kilometer motor Anda untuk memulai grading' : 'Perbaharui Kilometer'}
        </Text>
        <Input
          label="Kilometer"
          value={mileage}
          onChangeText={(typed: string) => setMileage(sanitizer.sanitizeNumberOnly(typed))}
          keyboardType="numeric"
          returnKeyType="done"
          maxLength={6}
          autoFocus
        />
      </View>
    </FormTemplate>
  )
}

const styles = StyleSheet.create({ body: { gap: appMetrics.gutter.base, padding: appMetrics.gutter.base } })
