import { useState } from 'react'
import { FlatList, Platform, Pressable, StyleSheet, View } from 'react-native'
import { alert } from '@/data/popups'
import { clipboard } from '@/device/clipboard'
import { type PushLogEntry, useFCMLogger } from '@/shell/developer/FCMLogger'
import { formatDate, formatTime, searchPushLog } from '@/shell/developer/pushLog'
import { Input } from '@/ui/kit/Input'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'

async function copy(text: string, title: string, confirmation: string) {
  if (await clipboard.setText(text)) alert(title, confirmation)
}

/** The push messages of this run, newest first, to search and copy. */
export function FCMLoggerScreen() {
  const { logs, fcmToken, clearLogs } = useFCMLogger()
  const [search, setSearch] = useState('')

  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <Text semibold size18>
          FCM Logger 🕵️‍♂️
        </Text>
        <Pressable accessibilityRole="button" hitSlop={12} onPress={clearLogs}>
          <Text semibold style={styles.clear}>
            Clear
          </Text>
        </Pressable>
      </View>

      <Text size12 gray>
        Current FCM Token:
      </Text>
      <Pressable
        accessibilityRole="button"
        disabled={!fcmToken}
        onPress={() => copy(fcmToken ?? '', 'Sukses', 'Token FCM disalin ke clipboard')}
        style={styles.token}
      >
        <Text numberOfLines={2} style={styles.code}>
          {fcmToken ?? 'Menunggu Token...'}
        </Text>
      </Pressable>
      {fcmToken ? (
        <Text size10 gray>
          (Tap to Copy)
        </Text>
      ) : null}

      <View style={styles.search}>
        <Input
          onChangeText={setSearch}
          placeholder="Cari title, body, atau json..."
          placeholderTextColor="#999"
          returnKeyType="search"
          style={styles.input}
          value={search}
        />
      </View>

      <FlatList
        contentContainerStyle={styles.list}
        data={searchPushLog(logs, search)}
        keyExtractor={({ id }) => id}
        ListEmptyComponent={
          <Text center gray style={styles.empty}>
            Belum ada log notifikasi
          </Text>
        }
        renderItem={({ item }) => <LogCard entry={item} />}
      />
    </View>
  )
}

function LogCard({ entry: { timestamp, message } }: { entry: PushLogEntry }) {
  const { notification } = message
  const json = JSON.stringify(message, null, 2)
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => copy(json, 'Disalin', 'JSON Payload disalin ke clipboard')}
      style={styles.card}
    >
      <View style={styles.heading}>
        <Text bold size10 white style={styles.badge}>
          {notification ? 'NOTIF' : 'DATA'}
        </Text>
        <Text size12 gray>
          {[formatDate(timestamp), formatTime(timestamp)].join(' • ')}
        </Text>
      </View>
      {notification ? (
        <>
          <Text semibold>{notification.title || 'No Title'}</Text>
          <Text size12>{notification.body || 'No Body'}</Text>
        </>
      ) : null}
      <View style={styles.json}>
        <Text style={[styles.code, styles.green]}>{json}</Text>
      </View>
    </Pressable>
  )
}

const { base, small } = appMetrics.gutter

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: base, paddingTop: base, backgroundColor: appColors.collection.white },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: base },
  clear: { color: appColors.collection.main },
  token: {
    minHeight: 44,
    justifyContent: 'center',
    marginVertical: small,
    padding: small,
    borderRadius: 8,
    backgroundColor: appColors.collection.verySoftGray,
  },
  code: { fontFamily: Platform.OS === 'ios' ? 'Courier' : 'monospace', fontSize: 11 },
  search: {
    marginTop: base,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: appColors.collection.border,
    borderRadius: 8,
  },
  input: { height: 44 },
  list: { flexGrow: 1, gap: base, paddingVertical: base },
  empty: { marginTop: 48 },
  card: { gap: small, padding: base, borderRadius: 16, borderWidth: 1, borderColor: appColors.collection.border },
  heading: { flexDirection: 'row', alignItems: 'center', gap: small },
  badge: {
    overflow: 'hidden',
    paddingHorizontal: small,
    paddingVertical: 2,
    borderRadius: 4,
    backgroundColor: appColors.collection.main,
  },
  json: { padding: small, borderRadius: 8, backgroundColor: '#1e1e1e' },
  green: { color: '#7ee787' },
})
