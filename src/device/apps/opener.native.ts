import { Linking } from 'react-native'

export async function openExternally(address: string): Promise<void> {
  await Linking.openURL(address)
}
