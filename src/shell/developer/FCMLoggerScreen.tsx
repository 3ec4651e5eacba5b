import { useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { alert } from '@/data/popups'
import { clipboard } from '@/device/apps/clipboard'
import { type PushLogEntry, useFCMLogger } from '@/shell/developer/FCMLogger'
import { logStyles } from '@/shell/developer/logStyles'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Input } from '@/ui/kit/Input'
import { Text } from '@/ui/kit/Text'

const formatDate = (timestamp: number) =>
  new Date(timestamp).toLocaleDateString('id-ID', { day: 'numeric', month: 'short', year: 'numeric' })
const formatTime = (timestamp: number) =>
  new Date(timestamp).toLocaleTimeString('id-ID', { hour: '2-digit', minute: '2-digit', second: '2-digit' })

const matches = ({ message }: PushLogEntry, search: string) =>
  [message.notification?.title, message.notification?.body, JSON.stringify(message)].some((text) =>
    text?.toLowerCase().includes(search),
  )

async function copy(text: string, title: string, message: string) {
  await clipboard.setText(text)
  alert(title, message)
}

/** Lists, searches and copies the push messages of this run. */
export function FCMLoggerScreen() {
  const { logs, fcmToken, clearLogs } = useFCMLogger()
  const [search, setSearch] = useState('')
  const filteredLogs = search ? logs.filter((entry) => matches(entry, search.toLowerCase())) : logs
  return (
    <View style={logStyles.page}>
      <View style={[logStyles.row, styles.header]}>
        <Text style={logStyles.line}>FCM Logger 🕵️‍♂️</Text>
        <BaseTouch hitSlop={12} onPress={clearLogs}>
          <Text style={styles.clear}>Clear</Text>
        </BaseTouch>
      </View>
      <BaseTouch
        style={logStyles.row}
        disabled={!fcmToken}
        onPress={() => fcmToken && copy(fcmToken, 'Sukses', 'Token FCM disalin ke clipboard')}
      >
        <Text style={logStyles.small}>Current FCM Token:</Text>
        <Text numberOfLines={2} style={[logStyles.line, styles.token]}>
          {fcmToken ?? 'Menunggu Token...'}
        </Text>
        {fcmToken ? <Text style={logStyles.small}>(Tap to Copy)</Text> : null}
      </BaseTouch>
      <View style={styles.search}>
        <Input
          value={search}
          onChangeText={setSearch}
          placeholder="Cari title, body, atau json..."
          placeholderTextColor="#999"
          style={styles.searchText}
        />
      </View>
      <FlatList
        data={filteredLogs}
        keyExtractor={({ id }) => id}
        ListEmptyComponent={<Text style={logStyles.empty}>Belum ada log notifikasi</Text>}
        renderItem={({ item }) => <Entry {...item} />}
      />
    </View>
  )
}

function Entry({ message, timestamp }: PushLogEntry) {
  const { notification } = message
  const json = JSON.stringify(message, null, 2)
  return (
    <BaseTouch style={logStyles.row} onPress={() => copy(json, 'Disalin', 'JSON Payload disalin ke clipboard')}>
      <Text style={logStyles.small}>
        {`${notification ? 'NOTIF' : 'DATA'}  ${formatDate(timestamp)} • ${formatTime(timestamp)}`}
      </Text>
      {notification ? (
        <>
          <Text style={logStyles.line}>{notification.title || 'No Title'}</Text>
          <Text style={logStyles.small}>{notification.body || 'No Body'}</Text>
        </>
      ) : null}
      <Text style={logStyles.code}>{json}</Text>
    </BaseTouch>
  )
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  clear: { fontSize: 12, color: '#ff7b7b' },
  token: { fontFamily: 'monospace' },
  search: { height: 44, margin: 16, paddingHorizontal: 12, borderRadius: 8, backgroundColor: '#272a35' },
  searchText: { fontSize: 13, color: '#fff' },
})
