import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { appColors, appFonts, appStyles } from '@/ui/theme'

interface Props {
  label?: string
  value?: string
  onPress?: () => void
  disabled?: boolean
  iconButton?: ReactNode
  iconButtonDisable?: ReactNode
}

/** A read-only field, which shows its label while there is no value. */
export function DisplayField({ label, value, onPress, disabled, iconButton, iconButtonDisable }: Props) {
  return (
    <BaseTouch
      onPress={onPress}
      disabled={disabled}
      testID="displayField_id_aujh2ctg"
      style={[styles.field, appStyles.borderBottom, disabled && appStyles.borderDisable]}
    >
      {value ? <Text style={styles.label}>{label}</Text> : null}
      <Text style={[styles.value, disabled && appStyles.textColorDisable]}>{value || label}</Text>
      <View style={styles.icon}>{disabled ? iconButtonDisable : iconButton}</View>
    </BaseTouch>
  )
}

const { collection } = appColors

const styles = StyleSheet.create({
  field: { minHeight: 44, justifyContent: 'flex-end', marginBottom: 8, paddingBottom: 8 },
  label: {
    marginBottom: 8,
    fontFamily: appFonts.family.semibold,
    fontSize: appFonts.size.extraSmall,
    color: collection.gray,
  },
  value: { fontSize: appFonts.size.base, color: collection.softblack },
  icon: { position: 'absolute', right: 4, bottom: 8 },
})
