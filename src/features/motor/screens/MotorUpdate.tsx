import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { blocking } from '@/data/blocking'
import type { ScreenProps } from '@/data/navigation/feature'
import { alert, defaultError } from '@/data/popups'
import { showModal } from '@/data/queue'
import type { MotorTypeRecord } from '@/data/records/motor'
import { simStnkData } from '@/helpers/dates'
import { normalizeBoolean } from '@/helpers/params'
import { sanitizer } from '@/helpers/sanitizer'
import { FORMIKVALIDATION } from '@/helpers/validators'
import { Field, Form, useFormState } from '@/ui/Form'
import { InputField } from '@/ui/InputField'
import { Title } from '@/ui/Title'
import { FormTemplate } from '@/ui/templates/FormTemplate'
import { appMetrics } from '@/ui/theme'
import { useUpdateMotorMutation } from '../api/registration'
import type { UpdateMotorParams } from '../params'
import { BatterySwitches } from '../registration/BatterySwitches'
import { KindFields } from '../registration/KindFields'
import { type UpdateForm, updateForm, updateRequest } from '../registration/update'
import { PlateField, StnkField } from '../registration/VehicleFields'

/** Corrects what is known of a registered motorcycle. */
export function MotorUpdate({ navigation, route }: ScreenProps<UpdateMotorParams>) {
  const { motorData } = route.params ?? {}
  const isElectric = normalizeBoolean(motorData?.IsEv)
  const { mutateAsync: update } = useUpdateMotorMutation()
  useEffect(() => {
    if (!motorData?.id) navigation.goBack()
  }, [motorData, navigation])

  const save = blocking(async (values: UpdateForm) => {
    try {
      await update(updateRequest(values))
      showModal({
        title: 'Data Telah Tersimpan',
        text: 'Data motor kamu berhasil diperbaharui',
        iconName: 'iconDone',
        buttonText: 'OK',
        onButtonPress: () => navigation.goBack(),
      })
    } catch (error) {
      defaultError(error)
    }
  })
  const form = useFormState<UpdateForm>({ initialValues: updateForm(motorData), onSubmit: save })

  const refuseType = ({ is_ev }: MotorTypeRecord) => {
    if (normalizeBoolean(is_ev) === isElectric) return undefined
    return isElectric ? 'Tidak bisa mengubah tipe motor EV ke non-EV' : 'Tidak bisa mengubah tipe motor non-EV ke EV'
  }

  return (
    <FormTemplate
      headerOptions={{ title: 'Edit Motor', back: true }}
      footerOptions={{
        button: [{ text: 'SIMPAN', full: true, disabled: !form.isValid, onPress: () => form.submitForm() }],
      }}
    >
      <View style={styles.body}>
        <Title text={'Mohon isi keterangan kendaraan \nKamu dibawah ini.'} />
        <Form form={form}>
          <Field name="engine_number" component={InputField} label="Nomor Mesin" disabled />
          <KindFields disabled={isElectric} refuseType={refuseType} />
          <PlateField
            label="Nomor Polisi"
            placeholder="(contoh B4546TA)"
            validate={FORMIKVALIDATION.validateVehicleNumber}
            withHelp={false}
          />
          <StnkField
            label={simStnkData().input.stnk.label}
            validate={FORMIKVALIDATION.validateStnk}
            onKeepExpired={remindOfRenewal}
          />
          <Field
            name="mileage"
            component={InputField}
            label="Kilometer"
            validate={(mileage: string) => FORMIKVALIDATION.validateMileage(Number(mileage))}
            keyboardType="numeric"
            maxLength={6}
            onChangeCallback={sanitizer.sanitizeNumberOnly}
          />
          {isElectric ? <BatterySwitches motorId={motorData?.id} /> : null}
        </Form>
      </View>
    </FormTemplate>
  )
}

function remindOfRenewal() {
  const { stnkTitle, stnkText, iconName } = simStnkData().expired
  alert(stnkTitle, stnkText, iconName, 'Mengerti')
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: appMetrics.gutter.base, paddingBottom: appMetrics.gutter.large },
})
