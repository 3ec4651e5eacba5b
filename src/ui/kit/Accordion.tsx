import { type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Fold, FoldArrow } from '@/ui/Fold'
import { appColors } from '@/ui/theme'
import { Text } from './Text'

export interface AccordionItem {
  title?: string
  content?: string
}

export interface AccordionProps<Item extends AccordionItem> {
  dataArray?: Item[]
  /** The section that is open at first. */
  expanded?: number
  renderHeader?: (item: Item, expanded: boolean) => ReactNode
  renderContent?: (item: Item) => ReactNode
  onAccordionOpen?: (item: Item, index: number) => void
  onAccordionClose?: (item: Item, index: number) => void
  headerStyle?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** Sections under their titles, of which one is open at a time. */
export function Accordion<Item extends AccordionItem>({
  dataArray = [],
  expanded,
  renderHeader,
  renderContent,
  onAccordionOpen,
  onAccordionClose,
  headerStyle,
  contentStyle,
  style,
  testID,
}: AccordionProps<Item>) {
  const [open, setOpen] = useState(expanded)

  const toggle = (item: Item, index: number) => {
    const before = open === undefined ? undefined : dataArray[open]
    if (open !== undefined && before) onAccordionClose?.(before, open)
    setOpen(open === index ? undefined : index)
    if (open !== index) onAccordionOpen?.(item, index)
  }

  return (
    <View style={style} testID={testID}>
      {dataArray.map((item, index) => {
        const isOpen = index === open
        const head = renderHeader ? (
          renderHeader(item, isOpen)
        ) : (
          <View style={[styles.header, headerStyle]}>
            <Text semibold black style={styles.title}>
              {item.title}
            </Text>
            <FoldArrow open={isOpen} />
          </View>
        )
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: sections have no other mark, and keep their places
          <Fold key={index} open={isOpen} onPress={() => toggle(item, index)} activeOpacity={0.75} head={head}>
            {renderContent ? renderContent(item) : <Text style={[styles.content, contentStyle]}>{item.content}</Text>}
          </Fold>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 48,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: appColors.collection.softGray,
  },
  title: { flex: 1 },
  content: { paddingVertical: 12 },
})
