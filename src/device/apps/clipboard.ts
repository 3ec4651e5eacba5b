import { getStringAsync, setStringAsync } from 'expo-clipboard'

export const clipboard = {
  /** Copies a text. Resolves to false if the system or the browser refuses. */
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
