import { View } from 'react-native'
import { automationTesting } from '@/data/testIds'
import { InputTouch } from '@/ui/fields/InputTouch'
import { Text } from '@/ui/kit/Text'
import { FormSheet } from '@/ui/sheets/FormSheet'
import { appStyles } from '@/ui/theme'
import type { FilterField } from '../filter/filterSheet'

const IDS = automationTesting.TEST_ID.LOCATION_PICKER

interface IndexSheetProps {
  title: string
  fields: FilterField[]
  notes?: string[]
  visible: boolean
  canSubmit: boolean
  onOpenField: (field: string) => void
  onSubmit: () => void
  onClose: () => void
}

/** The first sheet: the fields, and the button that saves them. */
export function IndexSheet({
  title,
  fields,
  notes,
  visible,
  canSubmit,
  onOpenField,
  onSubmit,
  onClose,
}: IndexSheetProps) {
  return (
    <FormSheet
      visible={visible}
      onClose={() => visible && onClose()}
      enableDynamicSizing
      header={{ title, closeButton: true, onClose }}
      cta={{ title: 'SIMPAN', disabled: !canSubmit, onPress: onSubmit, btnProps: { testID: IDS.CTA_BUTTON } }}
    >
      <View testID={IDS.FORM} style={appStyles.padding}>
        {fields.map(({ name, label, placeholder, value, disabled }) => (
          <InputTouch
            key={name}
            testID={`${IDS.FORM.split('-')[0]}-${name}_field`}
            label={label}
            placeholder={placeholder}
            value={value}
            disabled={disabled}
            iconName="iconBottomArrow"
            onPress={() => onOpenField(name)}
          />
        ))}
        {notes?.map((note) => (
          <Text key={note} size12 softBlack>
            {note}
          </Text>
        ))}
      </View>
    </FormSheet>
  )
}
