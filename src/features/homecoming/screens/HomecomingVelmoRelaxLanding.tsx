import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { CardEvent } from '@/features/events'
import { sizeToScreenRatio } from '@/helpers/screens'
import { isUrl } from '@/helpers/texts'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { CardEmpty } from '@/ui/fallbacks/CardEmpty'
import { LoadFailed } from '@/ui/fallbacks/LoadFailed'
import { HtmlRender } from '@/ui/html/HtmlRender'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { LeavePage } from '@/ui/pages/LeavePage'
import { Img } from '@/ui/pictures/Img'
import { appColors, appFonts, appMetrics, appStyles } from '@/ui/theme'
import { PageSkeleton } from '@/ui/waiting/PageSkeleton'
import { useRelaxCategories } from '../api/restPoints'
import type { RelaxDetailParams } from '../params'
import { periodText, typeOf } from '../restPoints/rules'

const headerOf = (title: string) => ({ title, back: true, inverted: true, invertedBlackText: true })

/** The kinds of places to rest at on the way. */
export function HomecomingVelmoRelaxLandingContainer({ navigation }: ScreenProps) {
  const { data, error, isLoading, refetch } = useRelaxCategories()
  return (
    <BaseTemplate
      navigation={navigation}
      headerOptions={headerOf('Lokasi Tempat Santai Velmo')}
      scrolling
      contentStyle={styles.list}
    >
      {data?.map((category) => (
        <CardEvent
          key={category.id}
          {...category}
          image={category.image ?? undefined}
          date={periodText(category)}
          imageSize={BANNER}
          onPress={() => navigation.navigate('HomecomingVelmoRelaxDetail', { detailPostsCategory: category })}
        />
      ))}
      {data?.length === 0 ? <CardEmpty imageName="emptyServices" text="Belum ada lokasi tempat santai" /> : null}
      {error && !data ? <LoadFailed error={error} onRetry={refetch} /> : null}
      {isLoading ? <PageSkeleton pictured heights={[200, 200, 200]} /> : null}
    </BaseTemplate>
  )
}

/** One kind: what there is, and the way to its map. */
export function HomecomingVelmoRelaxDetailContainer({ navigation, route }: ScreenProps<RelaxDetailParams>) {
  const category = route.params?.detailPostsCategory
  if (!category) return <LeavePage />
  const { id, name, image, desc } = category
  const openMap = () =>
    navigation.navigate('HomecomingVelmoRelaxFind', {
      detailPostsCategoryData: { ...category, type: typeOf(name) },
    })
  return (
    <BaseTemplate navigation={navigation} headerOptions={headerOf('Posko Mudik Velmo')} scrolling darkWhite>
      <Img isURL={isUrl(image)} name={image || 'defaultBanner'} alt="" resizeMode="cover" style={styles.banner} />
      <View style={styles.blocks}>
        {id ? (
          <View style={[styles.block, styles.row]}>
            <Img name="logo-velmo-base" resizeMode="contain" style={styles.logo} />
            <Text semibold size16 black role="heading" aria-level={1} style={appStyles.flex1}>
              {name}
            </Text>
          </View>
        ) : null}
        <View style={[styles.block, styles.row]}>
          <Heading icon="iconLocationActive" text="Lokasi" />
          <BaseTouch hitSlop={12} onPress={openMap} style={styles.link}>
            <Text semibold size12 main>
              Cari Lokasi Disini
            </Text>
            <SvgIcon name="iconRightArrow" size={16} color={main} />
          </BaseTouch>
        </View>
        {desc ? (
          <View style={styles.block}>
            <Heading icon="iconInformation" text="Deskripsi" />
            <HtmlRender html={desc} customFontStyle={styles.text} />
          </View>
        ) : null}
      </View>
    </BaseTemplate>
  )
}

const Heading = ({ icon, text }: { icon: string; text: string }) => (
  <View style={styles.heading}>
    <SvgIcon name={icon} />
    <Text semibold size14 main role="heading" aria-level={2}>
      {text}
    </Text>
  </View>
)

const { gutter, windowWidth } = appMetrics
const { white, main, black } = appColors.collection
const { newWidth, height } = sizeToScreenRatio(3, 1, windowWidth - 2 * gutter.base)
const BANNER = { width: newWidth, height }

const styles = StyleSheet.create({
  list: { gap: gutter.small, padding: gutter.base },
  banner: { width: '100%', aspectRatio: 16 / 9 },
  blocks: { gap: gutter.small },
  block: { gap: 12, padding: gutter.base, backgroundColor: white },
  row: { flexDirection: 'row', alignItems: 'center' },
  logo: { width: 80, height: 80 },
  heading: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: gutter.small },
  link: { flexDirection: 'row', alignItems: 'center', gap: gutter.extraSmall },
  text: { fontFamily: appFonts.family.regular, fontSize: 14, lineHeight: 22, color: black },
})
