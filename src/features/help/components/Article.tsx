import { StyleSheet, View } from 'react-native'
import { HtmlRender } from '@/ui/html/HtmlRender'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

/** A question with its answer, which may be marked up. */
export const Article = ({ question, answer }: { question?: string; answer?: string }) => (
  <View style={styles.card}>
    <Text semibold size16 black role="heading">
      {question}
    </Text>
    <HtmlRender html={answer} customFontStyle={styles.answer} />
  </View>
)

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
})
