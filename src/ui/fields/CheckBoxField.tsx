import { CheckBox, type CheckBoxProps } from '@/ui/fields/CheckBox'
import type { FormFieldProps } from '@/ui/fields/Form'

type CheckBoxFieldProps = FormFieldProps & Omit<CheckBoxProps, 'value'>

/** The tick of a form. It shows no message. */
export function CheckBoxField({ field, form, ...box }: CheckBoxFieldProps) {
  return (
    <CheckBox
      onCheck={() => form.setFieldValue(field.name, !field.value)}
      {...box}
      value={!!field.value}
      testID="toggleCheck_id_88392w4n"
    />
  )
}
