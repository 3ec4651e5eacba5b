import { StyleSheet, View } from 'react-native'
import { Img } from '@/ui/Img'
import { Text } from '@/ui/kit/Text'

export const NoMotors = ({ text }: { text: string }) => (
  <View style={styles.box}>
    <Img name="emptyMotor" resizeMode="contain" style={styles.picture} />
    <Text center semibold size16 gray>
      {text}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 16 },
  picture: { width: 160, height: 160 },
})
