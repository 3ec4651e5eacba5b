import { StyleSheet, View } from 'react-native'
import { showModal } from '@/data/queue'
import { simStnkData } from '@/helpers/trade/papers'
import { Text } from '@/ui/kit/Text'
import { imageList } from '@/ui/pictures'
import { FullWidthImage } from '@/ui/pictures/FullWidthImage'
import { appMetrics } from '@/ui/theme'

export const showPlateHelp = () =>
  showModal({
    text: 'Pengisian data Nomor Polisi dapat dilewati apabila Kamu belum memilikinya',
    iconName: 'img-nopol',
    buttonText: 'Mengerti',
  })

export function showStnkHelp() {
  const { stnk, buttonText } = simStnkData().info
  showModal({
    text: (
      <View style={styles.column}>
        {stnk.map(({ img, description }) => (
          <Where key={img} picture={img} text={description} />
        ))}
      </View>
    ),
    buttonText,
  })
}

export const showFrameHelp = () =>
  showModal({
    title: 'Lokasi Nomor Rangka',
    text: (
      <View style={styles.column}>
        <Where title="STNK" picture="stnkInfo_v2" />
        <Where
          title="Tangki Bensin"
          picture="stnkInfo_v3"
          text="Nomor rangka tertera pada bagian bawah STNK dan dekat tangki bensin"
        />
      </View>
    ),
    buttonText: 'Mengerti',
  })

const Where = ({ title, picture, text }: { title?: string; picture: string; text?: string }) => (
  <View style={styles.where}>
    {title ? (
      <Text semibold size14 black>
        {title}
      </Text>
    ) : null}
    <FullWidthImage source={imageList[picture]} />
    {text ? (
      <Text size13 center>
        {text}
      </Text>
    ) : null}
  </View>
)

const styles = StyleSheet.create({
  column: { gap: appMetrics.gutter.base },
  where: { gap: appMetrics.gutter.small },
})
