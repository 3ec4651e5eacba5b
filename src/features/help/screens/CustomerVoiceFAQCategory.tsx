import { useState } from 'react'
import type { ScreenProps } from '@/data/navigation/feature'
import type { FaqSubCategory } from '@/data/records/help'
import { CardEmpty } from '@/ui/fallbacks/CardEmpty'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { LeavePage } from '@/ui/pages/LeavePage'
import { appStyles } from '@/ui/theme'
import { Rows } from '../components/Rows'
import { getHelp, updateHelp } from '../context'

/** The parts of a topic. */
export function CustomerVoiceFAQCategory({ navigation }: ScreenProps) {
  const [topic] = useState(() => getHelp().faqData)
  if (!topic) return <LeavePage />

  const open = async ({ name, code, tweka_subject }: FaqSubCategory) => {
    await updateHelp({ faqData: { ...topic, sub_category: name, sub_category_code: code, tweka_subject } })
    navigation.navigate('CustomerVoiceFAQCategoryDetail')
  }
  const { category = '', child = [] } = topic
  return (
    <BaseTemplate scrolling darkWhite headerOptions={{ title: category, back: true }} contentStyle={appStyles.padding}>
      {child.length ? (
        <Rows rows={child.map((sub) => ({ key: sub.code, text: sub.name, onPress: () => open(sub) }))} />
      ) : (
        <CardEmpty imageName="emptyServices" text="Belum ada kategori bantuan" />
      )}
    </BaseTemplate>
  )
}
