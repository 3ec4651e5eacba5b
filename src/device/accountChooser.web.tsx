import { createRoot } from 'react-dom/client'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { SocialProvider } from '@/device/social.types'
import type { ChoosableAccount } from '@/device/social.web'

const NAMES: Record<SocialProvider, string> = { google: 'Google', facebook: 'Facebook' }

interface Props {
  provider: SocialProvider
  accounts: ChoosableAccount[]
  onChoose: (account?: ChoosableAccount) => void
}

function AccountChooser({ provider, accounts, onChoose }: Props) {
  return (
    <View style={styles.page}>
      <Pressable accessibilityLabel="Tutup" onPress={() => onChoose()} style={StyleSheet.absoluteFill} />
      <View accessibilityRole="menu" style={styles.card}>
        <Text style={styles.title}>Pilih akun {NAMES[provider]}</Text>
        <Text style={styles.hint}>untuk melanjutkan ke aplikasi</Text>
        {accounts.map((account) => (
          <Pressable
            accessibilityRole="menuitem"
            key={account.key}
            onPress={() => onChoose(account)}
            style={styles.row}
          >
            <View style={styles.avatar}>
              <Text style={styles.initial}>{account.name.slice(0, 1)}</Text>
            </View>
            <View style={styles.texts}>
              <Text style={styles.name}>{account.name}</Text>
              <Text style={styles.email}>{account.email}</Text>
            </View>
          </Pressable>
        ))}
        <Pressable accessibilityRole="button" onPress={() => onChoose()} style={styles.cancel}>
          <Text style={styles.cancelText}>Batal</Text>
        </Pressable>
      </View>
    </View>
  )
}

/** The page on which one chooses an account; nothing when it was closed. */
export const chooseAccount = (provider: SocialProvider, accounts: ChoosableAccount[]) =>
  new Promise<ChoosableAccount | undefined>((resolve) => {
    const host = document.body.appendChild(document.createElement('div'))
    const root = createRoot(host)
    const finish = (account?: ChoosableAccount) => {
      root.unmount()
      host.remove()
      resolve(account)
    }
    root.render(<AccountChooser accounts={accounts} onChoose={finish} provider={provider} />)
  })

const styles = StyleSheet.create({
  page: {
    position: 'fixed' as 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 10_000,
    justifyContent: 'center',
    padding: 24,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  card: { backgroundColor: '#ffffff', borderRadius: 16, paddingVertical: 24 },
  title: { fontFamily: 'Montserrat-SemiBold', fontSize: 18, color: '#333333', textAlign: 'center' },
  hint: {
    fontFamily: 'Montserrat-Regular',
    fontSize: 12,
    color: '#777777',
    textAlign: 'center',
    marginTop: 4,
    marginBottom: 16,
  },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 64, paddingHorizontal: 24, gap: 16 },
  avatar: {
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: '#fdecec',
    alignItems: 'center',
    justifyContent: 'center',
  },
  initial: { fontFamily: 'Montserrat-SemiBold', fontSize: 16, color: '#c12127' },
  texts: { flex: 1 },
  name: { fontFamily: 'Montserrat-Medium', fontSize: 14, color: '#333333' },
  email: { fontFamily: 'Montserrat-Regular', fontSize: 12, color: '#777777', marginTop: 2 },
  cancel: { minHeight: 44, marginTop: 8, alignItems: 'center', justifyContent: 'center' },
  cancelText: { fontFamily: 'Montserrat-SemiBold', fontSize: 14, color: '#c12127' },
})
