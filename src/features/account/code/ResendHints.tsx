import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { appStyles } from '@/ui/theme'

/** Before the link that asks for another code, once one was asked for in vain. */
export const AirplaneHint = () => (
  <Text center size12>
    {'Belum terima juga? Coba aktifkan lalu matikan\nmode pesawat (Airplane Mode) di HP-mu dan'}
  </Text>
)

/** After that link, while the number may still be mistyped. */
export const ChangeNumberLink = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.row}>
    <Text size12>atau salah nomor HP? </Text>
    <BaseTouch role="link" onPress={onPress} hitSlop={14}>
      <Text size12 medium main style={appStyles.textUnderline}>
        Ganti disini
      </Text>
    </BaseTouch>
  </View>
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', marginTop: 8 } })
