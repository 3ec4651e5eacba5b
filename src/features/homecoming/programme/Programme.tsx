import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/kit/Text'
import { Grid } from '@/ui/layout/Grid'
import { imageList } from '@/ui/pictures'
import { ImageAutoHeight } from '@/ui/pictures/ImageAutoHeight'
import { Img } from '@/ui/pictures/Img'
import { appMetrics, appStyles } from '@/ui/theme'
import { ABOUT, type Facility } from './texts'

export const About = () =>
  ABOUT.map(({ title, text }) => (
    <View key={title} style={styles.paragraph}>
      <Text semibold size14 main role="heading" aria-level={2}>
        {title}
      </Text>
      <Text size12 black>
        {text}
      </Text>
    </View>
  ))

export const SchedulePicture = () => (
  <ImageAutoHeight
    source={imageList.homecomingSchedule}
    accessibilityLabel="Rute Mudik"
    style={{ width: appMetrics.screenWidth, height: 'auto' }}
  />
)

/** What participants get, in two columns. */
export const Facilities = ({ list }: { list: Facility[] }) => (
  <View style={appStyles.page}>
    <Text semibold size14 main role="heading" aria-level={2}>
      Fasilitas Peserta
    </Text>
    <Grid columns={2} rowGap={gutter.large}>
      {list.map(({ title, description, image }) => (
        <View key={title} style={styles.cell}>
          <Img name={image} resizeMode="contain" style={styles.picture} />
          <Text semibold size12 black center>
            {title}
          </Text>
          {description ? (
            <Text size10 center>
              {description}
            </Text>
          ) : null}
        </View>
      ))}
    </Grid>
  </View>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  paragraph: { gap: gutter.small },
  cell: { alignItems: 'center', gap: gutter.extraSmall, paddingHorizontal: gutter.small },
  picture: { width: 80, height: 80, marginBottom: gutter.extraSmall },
})
