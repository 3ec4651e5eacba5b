import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/kit/Text'
import { appColors } from '@/ui/theme'

export const BlankCard = () => (
  <View style={styles.card}>
    <Text>Blank Card</Text>
  </View>
)

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 16, backgroundColor: appColors.collection.white },
})
