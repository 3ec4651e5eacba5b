import { StyleSheet, View } from 'react-native'
import { useAppSelector } from '@/data/store'
import { isUrl } from '@/helpers/texts'
import { Img } from '@/ui/Img'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'

/** The motorcycle that a running credit application is for until now. */
export function PreviousMotor() {
  const { type, photo_url } = useAppSelector(({ jorfReducer }) => jorfReducer.motorSelected)
  if (!type) return null
  return (
    <View style={styles.row}>
      {photo_url ? <Img name={photo_url} isURL={isUrl(photo_url)} resizeMode="contain" style={styles.picture} /> : null}
      <View>
        <Text size12>Motor Sebelumnya</Text>
        <Text semibold size14 black>
          {type}
        </Text>
      </View>
    </View>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: gutter.small,
    paddingHorizontal: gutter.base,
    backgroundColor: appColors.collection.white,
  },
  picture: { width: 64, height: 48 },
})
