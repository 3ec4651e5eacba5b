import { StyleSheet, View } from 'react-native'
import { useProfile } from '@/data/queries/useProfile'
import type { TopupNominal } from '@/data/records/voucher'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'
import { isTooDear, type TopupKind } from '../rules/topup'
import { CardTopupKirava } from './CardTopupKirava'

const GROUNDS: Record<TopupKind, { background: string; disabledBackground?: string }> = {
  pulsa: { background: 'bgKiravaPulsa' },
  emoney: { background: 'bgKiravaEwallet', disabledBackground: 'bgKiravaEwalletDark' },
}

interface Props {
  kind: TopupKind
  title: string
  nominals: TopupNominal[]
  onSelect: (nominal: TopupNominal) => void
}

/** Amounts to choose from; those that the person's points don't cover can't be. */
export function NominalGrid({ kind, title, nominals, onSelect }: Props) {
  const { data: profile } = useProfile({ withPoint: false })
  return (
    <View style={styles.block}>
      <Text bold size14 black role="heading">
        {title}
      </Text>
      <View style={styles.grid}>
        {nominals.map((nominal) => (
          <CardTopupKirava
            {...GROUNDS[kind]}
            key={nominal.id}
            nominal={nominal.value}
            poin={nominal.point}
            disabled={isTooDear(nominal.point, profile?.point)}
            onPress={() => onSelect(nominal)}
            style={[styles.card, styles[kind]]}
          />
        ))}
      </View>
    </View>
  )
}

const { gutter, screenWidth } = appMetrics
const GAP = 12

const styles = StyleSheet.create({
  block: { gap: GAP },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  card: { width: Math.floor((screenWidth - 2 * gutter.base - GAP) / 2) },
  // White figures are to be read before the picture has come, too.
  pulsa: { backgroundColor: appColors.collection.main },
  emoney: { backgroundColor: appColors.collection.blue_v2 },
})
