import { View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { HtmlRender } from '@/ui/HtmlRender'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { appFonts, appStyles } from '@/ui/theme'

export type ContentParams = { screenData?: { html?: string; title?: string } } | undefined

/** What an insurance says of itself at length. */
export const InsuranceContentDetail = ({ route }: ScreenProps<ContentParams>) => (
  <BaseTemplate scrolling headerOptions={{ title: route.params?.screenData?.title, back: true }}>
    <View style={appStyles.margin}>
      <HtmlRender html={route.params?.screenData?.html} customFontStyle={{ fontFamily: appFonts.family.medium }} />
    </View>
  </BaseTemplate>
)
