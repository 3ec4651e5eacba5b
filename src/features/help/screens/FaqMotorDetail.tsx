import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { HtmlRender } from '@/ui/HtmlRender'
import { Text } from '@/ui/kit/Text'
import { LeavePage } from '@/ui/LeavePage'
import { FormTemplate } from '@/ui/templates/FormTemplate'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { FeedbackSheet } from '../components/FeedbackSheet'
import { Thumbs } from '../components/Thumbs'
import type { FaqMotorDetailParams } from '../params'
import { useArticleFeedback } from '../useArticleFeedback'

/** An article about a motorcycle, and whether it helped. */
export function FaqMotorDetail({ navigation, route }: ScreenProps<FaqMotorDetailParams | undefined>) {
  const { id = 0, question, answer } = route.params ?? {}
  const rating = useArticleFeedback(id)
  if (!question && !answer) return <LeavePage />
  return (
    <FormTemplate
      darkWhite
      footerBGColor={white}
      navigation={navigation}
      headerOptions={{ title: 'Bantuan', back: true }}
      renderFooter={
        <View style={styles.footer}>
          {rating.hasRated ? (
            <Text semibold size14 black center style={appStyles.flex1}>
              Terima kasih sudah memberikan feedback!
            </Text>
          ) : (
            <>
              <Text semibold size14 black style={appStyles.flex1}>
                Apakah artikel ini membantu?
              </Text>
              <Thumbs onPress={rating.open} />
            </>
          )}
        </View>
      }
    >
      <View style={styles.card}>
        <Text semibold size16 black role="heading">
          {question}
        </Text>
        <HtmlRender html={answer} customFontStyle={styles.answer} />
      </View>
      <FeedbackSheet rating={rating} />
    </FormTemplate>
  )
}

const { gutter, rounded } = appMetrics
const { black, white } = appColors.collection

const styles = StyleSheet.create({
  card: {
    ...appStyles.boxShadowSoft,
    gap: 12,
    margin: gutter.base,
    padding: gutter.base,
    borderRadius: rounded.large,
    backgroundColor: white,
  },
  answer: { fontSize: 14, lineHeight: 22, color: black },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 64,
    paddingHorizontal: gutter.base,
    backgroundColor: white,
    boxShadow: '0px -2px 12px rgba(4, 8, 16, 0.08)',
  },
})
