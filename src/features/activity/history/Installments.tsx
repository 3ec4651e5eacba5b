import { useInstallmentHistoryQuery } from '@/data/queries/transactions'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { normalizeBoolean } from '@/helpers/params'
import { CardInstallmentHistory } from '@/ui/cards/CardInstallmentHistory'
import { CardEmpty } from '@/ui/fallbacks/CardEmpty'
import { ActivityList } from '../components/ActivityList'
import type { PageProps } from '../components/PagedChips'

/** What was paid for motorcycles on credit. */
export function Installments({ navigation }: PageProps) {
  const enabled = normalizeBoolean(useMdConfig().jorf_kredit_feature)
  const { data, error, refetch } = useInstallmentHistoryQuery(enabled)
  return (
    <ActivityList
      items={enabled ? data : []}
      error={error}
      refetch={refetch}
      keyOf={({ id }, index) => `installment__${id}_${index}`}
      renderItem={(payment) => (
        <CardInstallmentHistory
          data={payment}
          onPress={() => navigation.navigate('JorfPaymentStatus', { data: payment })}
        />
      )}
      empty={<CardEmpty imageName="emptyServices" text="Belum ada riwayat pembayaran angsuran" />}
    />
  )
}
