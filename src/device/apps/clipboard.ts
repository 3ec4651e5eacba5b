import { getStringAsync, setStringAsync } from 'expo-clipboard'

export const clipboard = {
  /** False when the system or the browser refused. */
  async setText(text: string): Promise<boolean> {
    try {
      return await setStringAsync(text)
    } catch {
      return false
    }
  },
  async getText(): Promise<string> {
    try {
      return await getStringAsync()
    } catch {
      return ''
    }
  },
}
