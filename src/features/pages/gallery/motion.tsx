import { useState } from 'react'
import { Image, ScrollView, View } from 'react-native'
import { Button } from '@/ui/buttons/Button'
import { BannerCarousel } from '@/ui/carousels/BannerCarousel'
import { BannerList } from '@/ui/carousels/BannerList'
import { iconNames } from '@/ui/icons'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { BaseBox } from '@/ui/layout/BaseBox'
import { CardWideSkeleton } from '@/ui/loading/CardWideSkeleton'
import { CategoryFlashsaleSkeleton } from '@/ui/loading/CategoryFlashsaleSkeleton'
import { ListSkeleton } from '@/ui/loading/ListSkeleton'
import { VoucherBrandSkeleton } from '@/ui/loading/VoucherBrandSkeleton'
import { Fade } from '@/ui/motion/Fade'
import { FadeInOut } from '@/ui/motion/FadeInOut'
import { ParallaxScrollView } from '@/ui/pages/ParallaxScrollView'
import { imageList } from '@/ui/pictures'
import { ImageAutoHeight } from '@/ui/pictures/ImageAutoHeight'
import { Img } from '@/ui/pictures/Img'
import { SourceImg } from '@/ui/pictures/SourceImg'
import { modalGalleryAction } from '@/ui/pictures/viewer/ModalsGallery'
import { modalImagesAction } from '@/ui/pictures/viewer/ModalsImages'
import { GradientBar } from '@/ui/progress/GradientBar'
import { PercentageCircle } from '@/ui/progress/PercentageCircle'
import { StepBar } from '@/ui/progress/StepBar'
import { appColors } from '@/ui/theme'
import type { Samples } from './basics'
import { BoxSkeleton } from './components/BoxSkeleton'
import { ButtonList } from './components/ButtonList'
import type { PageSample } from './pages'

const { main, softGray } = appColors.collection

/** Returns the URL of one of the app's own pictures, in place of one from a backend. */
function pictureUrl(name: string) {
  const picture = imageList[name] as number | { uri: string }
  return typeof picture === 'number' ? Image.resolveAssetSource(picture).uri : picture.uri
}

const banners = ['bannerMudikBalikBarengVelmo', 'defaultBanner', 'header-tier-membership-racer'].map((name, id) => ({
  id: id + 1,
  image: pictureUrl(name),
}))

const Carousels = () => (
  <View style={{ gap: 24, marginHorizontal: -16 }}>
    <BannerCarousel banners={banners} autoScroll showPagination />
    <BannerCarousel banners={banners} fullBanner showPagination />
    <BannerCarousel banners={[...banners, { id: 9, image: '/nothing.png' }]} contained />
    <BannerList type="slider" />
  </View>
)

const Progress = () => (
  <View style={{ gap: 24 }}>
    <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
      {[0, 30, 75, 100].map((percent) => (
        <PercentageCircle
          key={percent}
          percent={percent}
          radius={36}
          borderWidth={7}
          color={main}
          shadowColor={softGray}
          bgColor="#ffffff"
        >
          <Text bold black>{`${percent}%`}</Text>
        </PercentageCircle>
      ))}
    </View>
    <GradientBar percentageBar={50} label="12 terjual" />
    <GradientBar percentageBar={5} label="1 terjual" />
    <GradientBar percentageBar={30} withoutLabel startColor={main} endColor="#ffaa00" />
    <StepBar currentStep={2} totalStep={5} />
  </View>
)

const Skeletons = () => (
  <View style={{ gap: 16 }}>
    <ListSkeleton />
    <CardWideSkeleton radius={16} />
    <CategoryFlashsaleSkeleton />
    <VoucherBrandSkeleton style={{ marginHorizontal: -16 }} />
    <BoxSkeleton />
  </View>
)

function Appearing() {
  const [visible, setVisible] = useState(true)
  return (
    <View style={{ gap: 16 }}>
      <View style={{ flexDirection: 'row' }}>
        {['motorSample', 'motorSample2'].map((name, index) => (
          <BaseBox key={name} index={index} style={{ alignItems: 'center', padding: 16 }}>
            <Img name={name} resizeMode="contain" style={{ width: 120, height: 84 }} />
          </BaseBox>
        ))}
      </View>
      <Button text={visible ? 'Sembunyikan' : 'Tampilkan'} onPress={() => setVisible(!visible)} />
      <FadeInOut visible={visible} rotate>
        <Text center>Muncul dan menghilang</Text>
      </FadeInOut>
      {[0, 1, 2].map((index) => (
        <Fade key={index} delay={index * 100}>
          <ButtonList title={`Baris ${index + 1}`} />
        </Fade>
      ))}
    </View>
  )
}

const Pictures = () => (
  <View style={{ gap: 16 }}>
    <Button
      text="Buka Galeri"
      onPress={() =>
        modalGalleryAction({ visible: true, title: 'Foto Motor', content: [...banners, { id: 7, image: '' }] })
      }
    />
    <Button
      bordered
      text="Perbesar Foto"
      onPress={() => modalImagesAction({ visible: true, title: 'STNK', content: { images: pictureUrl('stnkInfo') } })}
    />
    <SourceImg uri={pictureUrl('defaultBanner')} autoHeight style={{ width: 300, borderRadius: 16 }} />
    <SourceImg uri={pictureUrl('motorSample')} blured style={{ width: 300, height: 100 }} />
    <SourceImg uri="/nothing.png" withDefaultImage style={{ width: 96, height: 96 }} />
    <ImageAutoHeight source={imageList.homecomingSchedule} style={{ width: 200, height: 'auto' }} />
    <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
      {Object.keys(imageList).map((name) => (
        <View key={name} style={{ width: 89, padding: 4, alignItems: 'center', backgroundColor: '#e4e6ea' }}>
          <Img name={name} resizeMode="contain" style={{ width: 72, height: 72 }} />
          <Text size8 numberOfLines={1}>
            {name}
          </Text>
        </View>
      ))}
    </View>
  </View>
)

const Icons = () => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
    {iconNames().map((name) => (
      <View key={name} style={{ width: 71, height: 72, padding: 4, alignItems: 'center', backgroundColor: '#d9dce2' }}>
        <SvgIcon name={name} size={24} style={{ height: 40, justifyContent: 'center' }} />
        <Text size8 numberOfLines={1}>
          {name}
        </Text>
      </View>
    ))}
  </View>
)

export const motion: Samples = { Carousel: Carousels, Progress, Skeleton: Skeletons, Appearing, Pictures, Icons }

export const motionPages: Record<string, PageSample> = {
  ParallaxScrollView: ({ navigation }) => (
    <ParallaxScrollView
      backgroundImage={pictureUrl('bannerMudikBalikBarengVelmo')}
      headerOptions={{
        title: 'Program Promosi Akhir Tahun',
        back: true,
        backAction: navigation.goBack,
        rightIconList: [{ icon: 'notifIcon', iconType: 'svg' }],
      }}
      footerOptions={{ button: [{ text: 'Ambil Promo' }] }}
    >
      <ScrollView contentContainerStyle={{ gap: 12, padding: 16 }}>
        {Array.from({ length: 16 }, (_, index) => (
          <View key={String(index)} style={{ padding: 16, borderRadius: 16, backgroundColor: '#ffffff' }}>
            <Text black>{`Produk ${index + 1}`}</Text>
          </View>
        ))}
      </ScrollView>
    </ParallaxScrollView>
  ),
}
