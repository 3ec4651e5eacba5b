import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'

/** A white block that can be folded away. */
export function CollapsibleBlock({ title, children }: { title: string; children: ReactNode }) {
  const [isOpen, setOpen] = useState(true)
  return (
    <View style={styles.block}>
      <BaseTouch aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.header}>
        <Text bold size16 black>
          {title}
        </Text>
        <SvgIcon name={isOpen ? 'chevronUp' : 'chevronDown'} />
      </BaseTouch>
      {isOpen ? children : null}
    </View>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  block: { paddingHorizontal: gutter.base, paddingBottom: gutter.small, backgroundColor: appColors.collection.white },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 52 },
})
