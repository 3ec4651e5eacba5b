import { Linking } from 'react-native'

export async function openOutside(address: string): Promise<void> {
  await Linking.openURL(address)
}
