import { type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Collapsible, CollapsibleArrow } from '@/ui/lists/Collapsible'
import { appColors, appStyles } from '@/ui/theme'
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
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** Sections under their titles, of which one is open at a time. */
export function Accordion<Item extends AccordionItem>({
  dataArray = [],
  expanded,
  renderHeader,
  renderContent,
  style,
  testID,
}: AccordionProps<Item>) {
  const [open, setOpen] = useState(expanded)

  return (
    <View style={style} testID={testID}>
      {dataArray.map((item, index) => {
        const isOpen = index === open
        const toggle = () => setOpen(isOpen ? undefined : index)
        const header = renderHeader ? (
          renderHeader(item, isOpen)
        ) : (
          <View style={styles.header}>
            <Text semibold black style={appStyles.flex1}>
              {item.title}
            </Text>
            <CollapsibleArrow open={isOpen} />
          </View>
        )
        return (
          <Collapsible key={index} open={isOpen} onPress={toggle} activeOpacity={0.75} header={header}>
            {renderContent ? renderContent(item) : <Text style={styles.content}>{item.content}</Text>}
          </Collapsible>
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
  content: { paddingVertical: 12 },
})
