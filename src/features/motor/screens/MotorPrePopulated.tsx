import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { blocking } from '@/data/blocking'
import type { ScreenProps } from '@/data/navigation/feature'
import { defaultError } from '@/data/popups'
import type { PrefilledMotorData } from '@/data/records/motor'
import { sanitizer } from '@/helpers/sanitizer'
import { FORMIKVALIDATION } from '@/helpers/validators'
import { Field, Form, type FormState, useFormState } from '@/ui/Form'
import { InputField } from '@/ui/InputField'
import { Text } from '@/ui/kit/Text'
import { ReferralField } from '@/ui/ReferralField'
import { Title } from '@/ui/Title'
import { FormTemplate } from '@/ui/templates/FormTemplate'
import { appMetrics } from '@/ui/theme'
import { useAddMotorMutation } from '../api/changes'
import type { PrefilledFormParams } from '../params'
import { readElectric } from '../registration/electric'
import { showFrameHelp } from '../registration/help'
import { createVehicleNumber } from '../registration/plate'
import { refuse } from '../registration/refuse'
import { type PrefilledForm, prefilledRequest } from '../registration/request'
import { VehicleFacts } from '../registration/VehicleFacts'
import { PlateField, StnkField } from '../registration/VehicleFields'

/** Registers a motorcycle that the sales records know, once its frame number proves the owner. */
export function MotorPrePopulated({ navigation, route }: ScreenProps<PrefilledFormParams | undefined>) {
  const { motorData, is_tracking = false, tracking_data = null } = route.params ?? {}
  const motor = (motorData ?? {}) as Partial<PrefilledMotorData>
  const { mutateAsync: addMotor } = useAddMotorMutation()

  const send = blocking(async (values: PrefilledForm) => {
    const { isElectric, batteries } = readElectric({ ...values })
    if (isElectric && !batteries.length)
      return defaultError({ msg: 'Serial ID Baterai tidak ditemukan', customMessage: true })
    try {
      const motorResponse = await addMotor(prefilledRequest(values))
      navigation.navigate('Motor_SuccessAdd', { motorResponse, is_tracking, tracking_data })
    } catch (error) {
      refuse(error, { navigation, setFieldError: form.setFieldError, isElectric })
    }
  })
  const form: FormState<PrefilledForm> = useFormState<PrefilledForm>({
    initialValues: {
      ...motor,
      vehicle_number: createVehicleNumber(motor.vehicle_number ?? ''),
      last_five_frame_number: '',
    },
    onSubmit: send,
  })

  // What is missing shows at once: the button stays off until it is there.
  const { setFieldTouched } = form
  useEffect(() => setFieldTouched('last_five_frame_number'), [setFieldTouched])

  const isKnown = Boolean(motor.engine_number)
  useEffect(() => {
    if (!isKnown) navigation.goBack()
  }, [isKnown, navigation])

  return (
    <FormTemplate
      headerOptions={{ title: 'Motor Saya', back: true }}
      footerOptions={{
        button: [
          {
            text: 'Lanjut',
            full: true,
            disabled: !form.isValid || form.isSubmitting,
            onPress: () => form.submitForm(),
          },
        ],
      }}
    >
      <View style={styles.body}>
        <Title text="Keterangan Kendaraan" disableBorder disableGutterBottom />
        <VehicleFacts motor={motor} />
        <Title
          text="Mohon isi kelengkapan motor kamu di bawah ini"
          disableBorder
          disableGutterBottom
          style={styles.heading}
        />
        <Text size12 gray>
          *Wajib diisi
        </Text>
        <Form form={form}>
          <Field
            name="last_five_frame_number"
            component={InputField}
            label="5 Digit Terakhir Nomor Rangka*"
            placeholder="(Contoh B123J)"
            validate={FORMIKVALIDATION.validateLastFiveDigitFrameNumber}
            autoCapitalize="characters"
            maxLength={5}
            onChangeCallback={sanitizer.sanitizeAlphaNumeric}
            iconName="iconAskRed"
            iconLabel="Lokasi nomor rangka"
            iconAction={showFrameHelp}
          />
          <PlateField />
          <StnkField label="Masa Berlaku STNK (Opsional)" />
          <ReferralField name="referralCode" />
        </Form>
      </View>
    </FormTemplate>
  )
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: appMetrics.gutter.base, paddingBottom: appMetrics.gutter.large },
  heading: { paddingBottom: 4 },
})
