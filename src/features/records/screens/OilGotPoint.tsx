import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { formatPoints } from '@/helpers/numbers'
import { Button } from '@/ui/buttons/Button'
import { HtmlRender } from '@/ui/html/HtmlRender'
import { Text } from '@/ui/kit/Text'
import { RatingTemplate } from '@/ui/pages/RatingTemplate'
import { Img } from '@/ui/pictures/Img'
import { appMetrics, appStyles } from '@/ui/theme'
import type { LabelPointParams } from '../params'

/** The points that the labels of a service have earned. */
export function OilGotPoint({ navigation, route }: ScreenProps<LabelPointParams>) {
  const { point = 0, description } = route.params ?? {}
  return (
    <RatingTemplate
      topSection={
        <View style={styles.section}>
          <Img name="iconKirava" resizeMode="contain" style={styles.picture} />
          <Text bold size20 black center role="heading" aria-level={1}>
            Selamat!
          </Text>
          <Text medium size16 center>
            Kamu mendapatkan
          </Text>
          <Img background name="weird_triangle" resizeMode="contain" style={styles.background}>
            <Text bold main center style={styles.points}>
              {formatPoints(point)}
            </Text>
          </Img>
          <Text semibold size18 black center>
            Poin
          </Text>
          {typeof description === 'string' && description ? <HtmlRender html={description} /> : null}
        </View>
      }
      footerButton={
        <View style={appStyles.padding}>
          <Button full text="Selesai" onPress={() => navigation.navigate('Activity')} />
        </View>
      }
    />
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  section: { alignItems: 'center', gap: gutter.small, ...appStyles.marginTop4x },
  picture: { width: 160, height: 160 },
  background: { width: 260, height: 176, alignItems: 'center', justifyContent: 'center' },
  points: { fontSize: 56 },
})
