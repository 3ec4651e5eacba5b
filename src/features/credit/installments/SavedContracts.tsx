import { StyleSheet, View } from 'react-native'
import type { JorfSavedContract } from '@/data/records/credit'
import { automationTesting } from '@/data/testIds'
import { formatDate } from '@/helpers/dates'
import { maskName } from '@/helpers/texts'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { FailedCard } from '@/ui/fallbacks/FailedCard'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { CardWideSkeleton } from '@/ui/loading/CardWideSkeleton'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import type { useSavedContracts } from '../api/installments'

interface Props {
  query: ReturnType<typeof useSavedContracts>
  onPress: (contract: JorfSavedContract) => void
}

export function SavedContracts({ query: { data, error, refetch }, onPress }: Props) {
  if (!data)
    return error ? (
      <FailedCard error={error} onRetry={refetch} style={styles.failed} />
    ) : (
      <CardWideSkeleton height={132} radius={16} />
    )
  if (!data.length)
    return (
      <View style={[styles.card, styles.empty]}>
        <Img name="no-contract" resizeMode="contain" style={styles.picture} />
        <Text size13 style={styles.text}>
          Kamu belum memiliki nomor kontrak yang tersimpan
        </Text>
      </View>
    )
  return data.map((contract, index) => (
    <CardSavedContract key={contract.no_kontrak} item={contract} index={index} onPress={onPress} />
  ))
}

interface CardProps {
  item: JorfSavedContract
  index: number
  onPress: (contract: JorfSavedContract) => void
}

const CardSavedContract = ({ item, index, onPress }: CardProps) => (
  <BaseTouch
    testID={`${automationTesting.TEST_ID.JORF_INSTALLMENT.SAVED_CONTRACT_CARD}-${index}`}
    onPress={() => onPress(item)}
    style={styles.card}
  >
    <View style={[styles.header, appStyles.borderBottomSoft]}>
      <Text size13>
        No. Kontrak: <Text bold>{item.no_kontrak}</Text>
      </Text>
      <SvgIcon name="chevron_right" />
    </View>
    <View style={styles.body}>
      <SvgIcon name="mingcute-bill-2-line" />
      <View style={styles.text}>
        <Text size12>{maskName(item.kontrak_owner)}</Text>
        <Text size12>
          Pembayaran{' '}
          <Text bold>{`ke-${item.installment_pay_number ?? '-'} dari ${item.installment_period ?? '-'} bulan`}</Text>
        </Text>
        <Text size12>
          Jatuh tempo <Text bold>{formatDate(item.due_date, 'DD MMM YYYY') || '-'}</Text>
        </Text>
      </View>
    </View>
  </BaseTouch>
)

const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: gutter.base,
    borderWidth: 1,
    borderColor: appColors.collection.softGray,
    borderRadius: rounded.large,
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 48 },
  body: { flexDirection: 'row', alignItems: 'center', gap: gutter.base, paddingVertical: 12 },
  text: { flex: 1, gap: 2 },
  failed: { marginHorizontal: 0 },
  empty: { flexDirection: 'row', alignItems: 'center', gap: gutter.base, paddingVertical: gutter.base },
  picture: { width: 64, height: 64 },
})
