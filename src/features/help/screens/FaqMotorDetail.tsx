import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { Text } from '@/ui/kit/Text'
import { FormTemplate } from '@/ui/pages/FormTemplate'
import { LeavePage } from '@/ui/pages/LeavePage'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { Article } from '../components/Article'
import { FeedbackSheet } from '../motor/FeedbackSheet'
import { Thumbs } from '../motor/Thumbs'
import { useArticleFeedback } from '../motor/useArticleFeedback'
import type { FaqMotorDetailParams } from '../params'

/** An article about a motorcycle, and whether it helped. */
export function FaqMotorDetail({ route }: ScreenProps<FaqMotorDetailParams | undefined>) {
  const { id = 0, question, answer } = route.params ?? {}
  const articleFeedback = useArticleFeedback(id)
  if (!question && !answer) return <LeavePage />
  return (
    <FormTemplate
      darkWhite
      footerBGColor={white}
      headerOptions={{ title: 'Bantuan', back: true }}
      renderFooter={
        <View style={styles.footer}>
          {articleFeedback.hasRated ? (
            <Text semibold size14 black center style={appStyles.flex1}>
              Terima kasih sudah memberikan feedback!
            </Text>
          ) : (
            <>
              <Text semibold size14 black style={appStyles.flex1}>
                Apakah artikel ini membantu?
              </Text>
              <Thumbs onPress={articleFeedback.open} />
            </>
          )}
        </View>
      }
    >
      <Article question={question} answer={answer} />
      <FeedbackSheet articleFeedback={articleFeedback} />
    </FormTemplate>
  )
}

const { white } = appColors.collection

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 64,
    paddingHorizontal: appMetrics.gutter.base,
    backgroundColor: white,
    boxShadow: '0px -2px 12px rgba(4, 8, 16, 0.08)',
  },
})
