import { useEffect, useState } from 'react'
import type { ScreenNavigation, ScreenProps } from '@/data/navigation/feature'
import { useProfileQuery } from '@/data/queries/useProfile'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { askForOwnData, useProfileProgressFormQuery } from '@/features/profile'
import { FormTemplate } from '@/ui/pages/FormTemplate'
import { LeavePage } from '@/ui/pages/LeavePage'
import { Article } from '../components/Article'
import { type HelpTopic, helpNow, keepHelp } from '../context'
import { openMoreHelp } from '../openHelp'

/** One answer, and what can be done about it. */
export function CustomerVoiceFAQDetail({ navigation }: ScreenProps) {
  const [topic] = useState(() => helpNow().faqData)
  if (!topic?.question) return <LeavePage />
  return <Answer topic={topic} navigation={navigation} />
}

function Answer({ topic, navigation }: { topic: HelpTopic; navigation: ScreenNavigation }) {
  const { question, answer, faq_code } = topic
  const action = useAction(topic, navigation)
  useEffect(() => {
    appInsights.userOpenScreen(ANALYTICS_SCREEN_NAME.faqDetail, { item_id: faq_code })
  }, [faq_code])
  useEffect(
    () => () => {
      // The terms of a deletion belong to this question only. After the session's end there is nothing to keep.
      if (helpNow().faqData) keepHelp({ faqData: { ...topic, detail: {} } })
    },
    [topic],
  )
  return (
    <FormTemplate
      darkWhite
      headerOptions={{ title: 'FAQ Detail', back: true }}
      footerOptions={{ button: [{ ...action, full: true }] }}
    >
      <Article question={question} answer={answer} />
    </FormTemplate>
  )
}

function useAction({ detail }: HelpTopic, navigation: ScreenNavigation) {
  const profile = useProfileQuery()
  // Whoever has to verify their e-mail first is led to the profile that they have.
  useProfileProgressFormQuery()
  switch (detail?.button) {
    case 'DOWNLOAD DATA':
      return {
        text: 'Download Data',
        onPress: () => askForOwnData(profile, () => navigation.navigate('CustomerDownloadData')),
      }
    case 'HAPUS AKUN':
      return { text: 'Hapus Akun', onPress: () => navigation.navigate('DeleteAccount') }
    default:
      return { text: 'Butuh Bantuan Lebih?', onPress: () => openMoreHelp(navigation) }
  }
}
