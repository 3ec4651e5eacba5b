import { StyleSheet } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import type { PersonalityBadge } from '@/data/records/games/quiz'
import { isUrl } from '@/helpers/texts'
import { Text } from '@/ui/kit/Text'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { Img } from '@/ui/pictures/Img'
import { appMetrics } from '@/ui/theme'

/** The result of the personality quiz: what kind of rider the user is. */
export function ResultQuiz({ navigation, route }: ScreenProps<{ badge?: PersonalityBadge } | undefined>) {
  const { badge_icon, badge_name, badge_description } = route.params?.badge ?? {}
  return (
    <ConfirmationTemplate
      footerTransparent
      image={
        <Img
          isURL={isUrl(badge_icon)}
          name={badge_icon || 'iconResultQuiz'}
          resizeMode="cover"
          style={styles.badge}
          alt=""
        />
      }
      title={badge_name}
      description={
        badge_description ? (
          <Text size15 softBlack center style={styles.description}>
            {badge_description}
          </Text>
        ) : null
      }
      footerOptions={{ button: [{ text: 'Keluar', full: true, onPress: () => navigation.navigate('Dashboard') }] }}
    />
  )
}

const BADGE = appMetrics.screenWidth * 0.55

const styles = StyleSheet.create({
  badge: { width: BADGE, height: BADGE, marginBottom: appMetrics.gutter.large, borderRadius: BADGE / 2 },
  description: { lineHeight: 24 },
})
