import { StyleSheet, View } from 'react-native'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { addYearDate } from '@/helpers/dates'
import { FORMIKVALIDATION } from '@/helpers/validators'
import { Field, useFormContext } from '@/ui/Form'
import { InputDateField } from '@/ui/InputDateField'
import { InputDateTimeField } from '@/ui/InputDateTimeField'
import { InputField } from '@/ui/InputField'
import { InputTouchField } from '@/ui/InputTouchField'
import { appMetrics } from '@/ui/theme'
import { Card } from '../components/Card'
import { useRegions } from '../form/useRegions'
import { type ClaimField, documentsOf, MOTOR_DOCUMENTS, PERSONAL } from './fields'
import type { ClaimForm } from './record'

export const FormPersonalData = () => <Section title="Konfirmasi Data Diri" fields={PERSONAL} />

export const FormSupportingDocument = () => <Section title="Dokumen Pendukung" fields={documentsOf(useMdConfig())} />

export const FormSupportDoc_PeluMotor = () => <Section title="Dokumen Pendukung" fields={MOTOR_DOCUMENTS} />

const { validateProvince, validateCity, validateDistrict } = FORMIKVALIDATION

const CHOICE = { component: InputTouchField, iconName: 'iconBottomArrow' }

export function FormAddress() {
  const { values, setValues } = useFormContext<ClaimForm>()
  const { province, city, subdistrict } = useRegions(
    { province: values.province_id, city: values.city_id, subdistrict: values.district_id },
    (level, { id, name }) => {
      const key = level === 'subdistrict' ? 'district' : level
      setValues({
        ...(level === 'province' && { city: '', city_id: '' }),
        ...(level !== 'subdistrict' && { district: '', district_id: '' }),
        [key]: name,
        [`${key}_id`]: id,
      })
    },
  )
  return (
    <Card title="Alamat" style={styles.card}>
      <Field
        {...CHOICE}
        name="province"
        label="Provinsi"
        placeholder="Pilih Provinsi"
        validate={validateProvince}
        handlePress={province}
      />
      <Field {...CHOICE} name="city" label="Kota" placeholder="Pilih Kota" validate={validateCity} handlePress={city} />
      <Field
        {...CHOICE}
        name="district"
        label="Kecamatan"
        placeholder="Pilih Kecamatan"
        validate={validateDistrict}
        handlePress={subdistrict}
      />
    </Card>
  )
}

const Section = ({ title, fields }: { title: string; fields: ClaimField[] }) => (
  <Card title={title} style={styles.card}>
    {fields.map((field) => (
      <Input key={field.name} {...field} />
    ))}
  </Card>
)

const KEYBOARDS = {
  words: { autoCapitalize: 'words' },
  capitals: { autoCapitalize: 'characters' },
  digits: { keyboardType: 'number-pad' },
  phone: { keyboardType: 'phone-pad' },
  email: { keyboardType: 'email-address', autoCapitalize: 'none' },
} as const

const OLDEST = 150
const YOUNGEST = 17

function Input({ way, clean, ...field }: ClaimField) {
  const date = { ...field, placeholder: `Pilih ${field.label}`, rightIcon: 'iconDateRed' }
  const lastYear = { minimumDate: addYearDate(-1), maximumDate: addYearDate(0) }
  const day = { component: InputDateField, format: 'YYYY-MM-DD', formatValue: 'DD MMMM YYYY' }
  switch (way) {
    case 'incidentTime':
      return (
        <View style={styles.date}>
          <Field
            {...date}
            {...lastYear}
            component={InputDateTimeField}
            formatDate="DD MMMM YYYY, "
            formatTime="HH:mm"
          />
        </View>
      )
    case 'incidentDay':
      return (
        <View style={styles.date}>
          <Field {...date} {...lastYear} {...day} />
        </View>
      )
    case 'birthday':
      return (
        <View style={styles.date}>
          <Field
            {...date}
            {...day}
            minimumDate={addYearDate(-OLDEST)}
            maximumDate={addYearDate(-YOUNGEST)}
            defaultDatepickerDate={addYearDate(-30)}
          />
        </View>
      )
    default:
      return <Field {...field} {...KEYBOARDS[way]} component={InputField} onChangeCallback={clean} />
  }
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  card: { gap: 0 },
  // As far from the field above as the others are.
  date: { marginTop: gutter.base },
})
