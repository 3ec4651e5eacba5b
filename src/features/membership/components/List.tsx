import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { NamedIcon } from '@/ui/icons/NamedIcon'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { appColors, appStyles } from '@/ui/theme'

interface ListItemProps {
  title: string
  /** A name of the picture list or of the icon map. */
  icon?: string
  borderBottom?: boolean
  bold?: boolean
  onPress: () => void
  testID?: string
}

/** Links to other pages, one below the other. */
export const List = ({ items = [] }: { items?: ListItemProps[] }) => (
  <View>
    {items.map((item) => (
      <ListItem key={item.title} {...item} />
    ))}
  </View>
)

const ListItem = ({ title, icon, borderBottom, bold, onPress, testID }: ListItemProps) => (
  <BaseTouch
    testID={testID}
    role="link"
    onPress={onPress}
    style={[styles.row, borderBottom && appStyles.borderBottomSoft]}
  >
    {icon ? <NamedIcon name={icon} /> : null}
    <Text size14 bold={bold} style={styles.title}>
      {title}
    </Text>
    <SvgIcon name="chevron_right" size={16} />
  </BaseTouch>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  title: { flex: 1, color: appColors.collection.black },
})
