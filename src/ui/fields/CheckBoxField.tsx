import { StyleSheet, View } from 'react-native'
import { CheckBox, type CheckBoxProps } from '@/ui/fields/CheckBox'
import type { FormFieldProps } from '@/ui/fields/Form'
import { useWrongField } from '@/ui/kit/formPage'
import { Text } from '@/ui/kit/Text'
import { Theme } from '@/ui/theme'

type CheckBoxFieldProps = FormFieldProps & Omit<CheckBoxProps, 'value'>

/** The tick of a form. Its message waits until the form was submitted. */
export function CheckBoxField({ field, form, ...box }: CheckBoxFieldProps) {
  const error = form.submitCount > 0 ? form.errors[field.name] : undefined
  return (
    <View ref={useWrongField(!!error)}>
      <CheckBox
        onCheck={() => form.setFieldValue(field.name, !field.value)}
        {...box}
        value={!!field.value}
        testID="toggleCheck_id_88392w4n"
      />
      {error ? (
        <Text aria-live="polite" style={styles.error}>
          {error}
        </Text>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({ error: { fontSize: Theme.input.errorFontSize, color: Theme.input.errorColor } })
