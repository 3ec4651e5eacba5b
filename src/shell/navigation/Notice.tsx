import { useNavigation } from '@react-navigation/native'
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native'

const RED = '#c12127'

interface Props {
  title: string
  text: string
  action?: string
  onPress?: () => void
}

/** A page that stands in for one that can't be shown, and leads back. */
export function Notice({ title, text, action, onPress }: Props) {
  const navigation = useNavigation()
  return (
    <View style={styles.page}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.text}>{text}</Text>
      {action ? (
        <Pressable accessibilityRole="button" style={styles.button} onPress={onPress}>
          <Text style={styles.buttonText}>{action}</Text>
        </Pressable>
      ) : null}
      {navigation.canGoBack() ? (
        <Pressable accessibilityRole="button" style={styles.link} onPress={() => navigation.goBack()}>
          <Text style={styles.linkText}>Kembali</Text>
        </Pressable>
      ) : null}
    </View>
  )
}

export function PageLoading() {
  return (
    <View style={styles.page}>
      <ActivityIndicator color={RED} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, backgroundColor: '#fff' },
  title: { fontSize: 18, fontWeight: '600', textAlign: 'center', color: '#333' },
  text: { marginTop: 8, fontSize: 14, lineHeight: 21, textAlign: 'center', color: '#666' },
  button: {
    marginTop: 24,
    height: 48,
    paddingHorizontal: 32,
    borderRadius: 8,
    justifyContent: 'center',
    backgroundColor: RED,
  },
  buttonText: { color: '#fff', fontSize: 14, fontWeight: '600' },
  link: { marginTop: 12, height: 48, paddingHorizontal: 32, justifyContent: 'center' },
  linkText: { color: RED, fontSize: 14, fontWeight: '600' },
})
