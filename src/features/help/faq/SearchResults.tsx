import { useEffect } from 'react'
import type { FaqRecord } from '@/data/records/help'
import { Analytics } from '@/device/reports/analytics'
import { CardEmpty } from '@/ui/fallbacks/CardEmpty'
import { LoadFailed } from '@/ui/fallbacks/LoadFailed'
import { useQuestionSearch } from '../api'
import { Rows, RowsLoading } from '../components/Rows'
import { Section } from '../components/Section'

interface Props {
  /** What stands in the field. */
  text: string
  /** What is searched for, once the typing has paused. */
  keyword: string
  onPress: (faq: FaqRecord) => void
}

export function SearchResults({ text, keyword, onPress }: Props) {
  const { data, error, refetch } = useQuestionSearch(keyword)
  useEffect(() => {
    if (keyword.trim()) Analytics.logEvent('FaqSearch', { keyword })
  }, [keyword])

  const found = () => {
    if (text !== keyword) return <RowsLoading />
    if (data?.length)
      return (
        <Rows rows={data.map((faq, at) => ({ key: faq.id ?? at, text: faq.question, onPress: () => onPress(faq) }))} />
      )
    if (data) return <CardEmpty imageName="emptyServices" text={`Untuk hasil pencarian '${keyword}' belum tersedia`} />
    return error ? <LoadFailed error={error} onRetry={refetch} /> : <RowsLoading />
  }
  return <Section title="Hasil Pencarian">{found()}</Section>
}
