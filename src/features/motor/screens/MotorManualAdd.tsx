import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { blocking } from '@/data/blocking'
import type { ScreenProps } from '@/data/navigation/feature'
import { sanitizer } from '@/helpers/sanitizer'
import { validator } from '@/helpers/validators'
import { Field, Form, type FormState, useFormState } from '@/ui/Form'
import { InputField } from '@/ui/InputField'
import { ReferralField } from '@/ui/ReferralField'
import { Title } from '@/ui/Title'
import { FormTemplate } from '@/ui/templates/FormTemplate'
import { appMetrics } from '@/ui/theme'
import { useAddMotorMutation } from '../api/changes'
import { guessMotor } from '../api/registration'
import type { SearchEngineParams } from '../params'
import { ElectricFields } from '../registration/ElectricFields'
import { KindFields } from '../registration/KindFields'
import { createVehicleNumber } from '../registration/plate'
import { refuse } from '../registration/refuse'
import { batteryFields, type ManualForm, manualRequest } from '../registration/request'
import { PlateField, StnkField } from '../registration/VehicleFields'

/** Registers a motorcycle that no sales records know. */
export function MotorManualAdd({ navigation, route }: ScreenProps<SearchEngineParams | undefined>) {
  const {
    engine_number = '',
    vehicle_number = '',
    isEngineNumberDisabled,
    is_tracking,
    tracking_data,
  } = route.params ?? {}
  const { mutateAsync: addMotor } = useAddMotorMutation()

  const send = blocking(async (values: ManualForm) => {
    const { fields, isElectric, min, max } = batteryFields(values)
    try {
      const motorResponse = await addMotor(manualRequest(values))
      navigation.navigate('Motor_SuccessAdd', { motorResponse, is_tracking, tracking_data })
    } catch (error) {
      refuse(error, {
        navigation,
        setFieldError: form.setFieldError,
        isElectric,
        batteryFields: Object.fromEntries(fields.map(({ name, serial }) => [name, serial])),
        minBatteries: min,
        maxBatteries: max,
      })
    }
  })
  const form: FormState<ManualForm> = useFormState<ManualForm>({
    initialValues: { engine_number, vehicle_number: createVehicleNumber(vehicle_number), assembly_year: '' },
    onSubmit: send,
  })
  useGuess(form)

  return (
    <FormTemplate
      headerOptions={{ title: 'Tambah Motor', back: true }}
      footerOptions={{
        button: [
          {
            text: 'Lanjut',
            full: true,
            disabled: !form.dirty || !form.isValid || form.isSubmitting,
            onPress: () => form.submitForm(),
          },
        ],
      }}
    >
      <View style={styles.body}>
        <Title text={'Mohon isi keterangan kendaraan \nKamu dibawah ini.'} />
        <Form form={form}>
          <Field
            name="engine_number"
            component={InputField}
            label="Nomor Mesin"
            validate={validator.validateEngineNumber}
            disabled={isEngineNumberDisabled}
            autoCapitalize="characters"
            maxLength={20}
            onChangeCallback={sanitizer.sanitizeAlphaNumeric}
          />
          <KindFields />
          <ElectricFields />
          <PlateField />
          <StnkField label="Masa Berlaku (Opsional)" />
          <ReferralField name="referralCode" />
        </Form>
      </View>
    </FormTemplate>
  )
}

/** The engine number often tells which motorcycle it is. What somebody has chosen by then stays. */
function useGuess(form: FormState<ManualForm>) {
  const { engine_number } = form.values
  const take = useEffectEvent((found: Awaited<ReturnType<typeof guessMotor>>['data']) => {
    const { motor_series: series, motor_type: type } = found
    if (!form.values.assembly_year) form.setValues({ series, type, assembly_year: String(type?.year ?? '') })
  })
  const guess = useEffectEvent(() => {
    if (engine_number) blocking(guessMotor)(engine_number).then(({ data }) => take(data), nothing)
  })
  useEffect(() => guess(), [])
}

/** Without a guess the form is filled in by hand. */
const nothing = () => {}

const styles = StyleSheet.create({
  body: { paddingHorizontal: appMetrics.gutter.base, paddingBottom: appMetrics.gutter.large },
})
