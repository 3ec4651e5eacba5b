import { StyleSheet, View } from 'react-native'
import { showModal } from '@/data/modals'
import { simStnkData } from '@/helpers/trade/documents'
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
          <HelpPicture key={img} picture={img} text={description} />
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
        <HelpPicture title="STNK" picture="stnkInfo_v2" />
        <HelpPicture
          title="Tangki Bensin"
          picture="stnkInfo_v3"
          text="Nomor rangka tertera pada bagian bawah STNK dan dekat tangki bensin"
        />
      </View>
    ),
    buttonText: 'Mengerti',
  })

const HelpPicture = ({ title, picture, text }: { title?: string; picture: string; text?: string }) => (
  <View style={styles.helpPicture}>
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
  helpPicture: { gap: appMetrics.gutter.small },
})
