import { FlatList, StyleSheet, View } from 'react-native'
import type { LastTransactionItem } from '@/data/records/search'
import { capitalizeFirstLetter } from '@/helpers/texts'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { AutoSizeText } from '@/ui/texts/AutoSizeText'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { useLastTransactionAPI } from '../api'
import { useLastSearch } from '../useKeywords'
import { useSearchAction } from '../useSearchAction'
import { Section } from './Section'

interface HistoryItemProps {
  title: string
  onPress?: () => void
  onPressRemove?: () => void
}

export const HistoryItem = ({ title, onPress, onPressRemove }: HistoryItemProps) => (
  <View style={styles.row}>
    <BaseTouch onPress={onPress} style={styles.keyword}>
      <Text size14 black numberOfLines={1}>
        {title}
      </Text>
    </BaseTouch>
    <BaseTouch accessibilityLabel={`Hapus ${title}`} onPress={onPressRemove} style={styles.remove}>
      <SvgIcon name="iconCloseSmallBlack" />
    </BaseTouch>
  </View>
)

interface HistoryListProps {
  title?: string
  items?: string[]
  onPressItem?: (keyword: string) => void
  onPressDeleteItem?: (keyword: string) => void
}

export const HistoryList = ({ title, items = [], onPressItem, onPressDeleteItem }: HistoryListProps) =>
  items.length ? (
    <Section title={title}>
      <View style={styles.panel}>
        {items.map((keyword, index) => (
          <HistoryItem
            key={`${keyword}-${index}`}
            title={keyword}
            onPress={() => onPressItem?.(keyword)}
            onPressRemove={() => onPressDeleteItem?.(keyword)}
          />
        ))}
      </View>
    </Section>
  ) : null

export function LastSearch({ onPressItem }: { onPressItem: (keyword: string) => void }) {
  const { data, deleteItem } = useLastSearch()
  return <HistoryList title="Terakhir Dicari" items={data} onPressItem={onPressItem} onPressDeleteItem={deleteItem} />
}

interface TransactionItemProps extends Pick<LastTransactionItem, 'name' | 'type' | 'description'> {
  icon?: string
  isFirstItem?: boolean
  isLastItem?: boolean
  onPress?: () => void
}

export const TransactionItem = (props: TransactionItemProps) => (
  <BaseTouch
    onPress={props.onPress}
    style={[styles.card, props.isFirstItem && styles.first, props.isLastItem && styles.last]}
  >
    <View style={styles.type}>
      <SvgIcon name={props.icon || 'iconAsk'} size={16} />
      <Text size12 numberOfLines={1}>
        {capitalizeFirstLetter(props.type ?? '')}
      </Text>
    </View>
    <Text bold size13 black numberOfLines={2} style={appStyles.flex1}>
      {props.name || '-'}
    </Text>
    <AutoSizeText fontSize={12} minFontSize={10} numberOfLines={1}>
      {props.description || '-'}
    </AutoSizeText>
  </BaseTouch>
)

interface TransactionListProps {
  title?: string
  items?: LastTransactionItem[]
  onPressItem?: (item: LastTransactionItem) => void
}

/** Cards side by side, up to the edges of the screen. */
export const TransactionList = ({ title, items = [], onPressItem }: TransactionListProps) =>
  items.length ? (
    <Section title={title}>
      <FlatList
        horizontal
        keyboardShouldPersistTaps="handled"
        bounces={false}
        showsHorizontalScrollIndicator={false}
        data={items}
        keyExtractor={({ id }, index) => `${id}-${index}`}
        style={styles.strip}
        renderItem={({ item, index }) => (
          <TransactionItem
            {...item}
            icon={item.type === 'motorcycle' ? 'catalogIconMotor16px' : 'catalogIconService16px'}
            isFirstItem={index === 0}
            isLastItem={index === items.length - 1}
            onPress={() => onPressItem?.(item)}
          />
        )}
      />
    </Section>
  ) : null

export const LastTransaction = () => (
  <TransactionList
    title="Transaksi Terakhir"
    items={useLastTransactionAPI().data}
    onPressItem={useSearchAction().openItem}
  />
)

const { gutter, screenWidth } = appMetrics
const { softGray, white } = appColors.collection

const styles = StyleSheet.create({
  panel: { ...appStyles.card, paddingLeft: gutter.base },
  row: { flexDirection: 'row', alignItems: 'center' },
  keyword: { flex: 1, minHeight: 44, justifyContent: 'center' },
  remove: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  strip: { marginHorizontal: -gutter.base, marginVertical: -gutter.small },
  card: {
    ...appStyles.boxShadowSoft,
    gap: gutter.extraSmall,
    width: screenWidth / 2,
    marginHorizontal: 4,
    marginVertical: gutter.small,
    padding: 12,
    borderRadius: 12,
    borderColor: softGray,
    backgroundColor: white,
  },
  first: { marginLeft: gutter.base },
  last: { marginRight: gutter.base },
  type: { flexDirection: 'row', alignItems: 'center', gap: 6 },
})
