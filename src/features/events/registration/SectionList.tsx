import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Input, type InputProps } from '@/ui/fields/Input'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'

export interface SectionField {
  label?: string
  /** Several stand below each other. */
  value?: string | string[]
  /** The caption above the plain text instead of a field that can't be changed. */
  plain?: boolean
  props?: Partial<InputProps>
  /** Side by side, in place of the field itself. */
  fields?: SectionField[]
}

interface SectionDescription {
  title: string
  fields?: SectionField[]
}

/** What was filled in, to read once more. */
export const SectionList = memo(function SectionList({ sections }: { sections: SectionDescription[] }) {
  return sections.map(({ title, fields = [] }) => (
    <Section key={title} title={title}>
      {fields.map((field) => {
        const { fields: columns, plain, props } = field
        if (!columns?.length) return <Value key={field.label} {...field} />
        return (
          <View key={columns[0]?.label} style={styles.columns}>
            {columns.map((column) => (
              <View key={column.label} style={styles.column}>
                <Value {...column} plain={plain} props={props} />
              </View>
            ))}
          </View>
        )
      })}
    </Section>
  ))
})

export const Section = memo(function Section({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <View testID="section_id_k4w9t2ma" style={styles.section}>
      <Text bold size14 black role="heading" aria-level={2} testID="sectionTitle_id_p7c3x8ve">
        {title}
      </Text>
      {children}
    </View>
  )
})

export function Value({ label, value, plain, props }: SectionField) {
  const lines = Array.isArray(value) ? value : [value]
  if (!plain && !(Array.isArray(value) && value.length))
    return <Input compact editable={false} disableUnderline label={label} value={lines.join('')} {...props} />
  return (
    <View style={styles.value}>
      <Text size12>{label}</Text>
      {lines.map((line) => (
        <Text key={line} size16 black>
          {line}
        </Text>
      ))}
    </View>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  section: {
    gap: 12,
    marginBottom: gutter.small,
    padding: gutter.base,
    backgroundColor: appColors.collection.white,
  },
  value: { gap: gutter.extraSmall },
  columns: { flexDirection: 'row', flexWrap: 'wrap' },
  column: { width: '50%' },
})
