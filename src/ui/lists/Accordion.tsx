import { type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { Collapsible } from '@/ui/lists/Collapsible'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface AccordionProps {
  title?: ReactNode
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A grey bar that unfolds a white body. */
export function Accordion({ title, style, children }: AccordionProps) {
  const [open, setOpen] = useState(false)
  return (
    <View style={style} testID="toggleExpand_id_b9f5w3kz">
      <Collapsible
        open={open}
        onPress={() => setOpen(!open)}
        headerStyle={[styles.header, open && styles.open]}
        header={
          <>
            {typeof title === 'string' ? (
              <Text size14 style={appStyles.flex1}>
                {title}
              </Text>
            ) : (
              title
            )}
            <SvgIcon name={open ? 'chevron_up' : 'chevron_down'} />
          </>
        }
      >
        <View style={styles.body}>{children}</View>
      </Collapsible>
    </View>
  )
}

const { collection } = appColors
const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: gutter.small,
    minHeight: 44,
    paddingHorizontal: gutter.base,
    paddingVertical: gutter.small,
    borderRadius: rounded.large,
    backgroundColor: collection.verySoftGray,
  },
  open: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  body: { borderRadius: rounded.large, backgroundColor: collection.white },
})
