import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { errorTexts } from '@/data/popups'
import { Img } from '@/ui/Img'
import { Button } from '@/ui/kit/Button'
import { Text } from '@/ui/kit/Text'

interface Props {
  error: unknown
  onRetry: () => unknown
  style?: StyleProp<ViewStyle>
}

/** Says why the motorcycles are not there, which is something else than having none. */
export const LoadFailed = ({ error, onRetry, style }: Props) => (
  <View style={[styles.box, style]}>
    <Img name="iconMotorFailed" resizeMode="contain" style={styles.picture} />
    <Text center size14>
      {errorTexts(error).text}
    </Text>
    <Button bordered text="Coba Lagi" onPress={onRetry} style={styles.button} />
  </View>
)

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 12, padding: 24 },
  picture: { width: 112, height: 112 },
  button: { alignSelf: 'center', minHeight: 44 },
})
