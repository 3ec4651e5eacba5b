import { StyleSheet, View } from 'react-native'
import { useAppSelector } from '@/data/store'
import { APPCONST } from '@/device/system/constants'
import { isUrl } from '@/helpers/texts'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics } from '@/ui/theme'

/** The motorcycle that a running credit application is for until now. */
export function PreviousMotor({ onBack }: { onBack?: () => void }) {
  const { type, photo_url = APPCONST.DEFAULT_MOTOR_IMAGE } = useAppSelector(
    ({ jorfReducer }) => jorfReducer.motorSelected,
  )
  if (!type) return null
  return (
    <View style={styles.row}>
      {onBack ? (
        <BaseTouch accessibilityLabel="Kembali ke pengajuan kredit" hitSlop={10} onPress={onBack}>
          <SvgIcon name="arrowLeftRed" />
        </BaseTouch>
      ) : null}
      <Img name={photo_url} isURL={isUrl(photo_url)} resizeMode="contain" style={styles.picture} />
      <View style={styles.name}>
        <Text size12>Motor Sebelumnya</Text>
        <Text bold size14 black>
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
  name: { flex: 1 },
})
