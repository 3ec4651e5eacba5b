import { getOtp, addListener as listen, removeListener } from 'react-native-otp-verify'

/** Android's SMS retriever: hands over the next message that is meant for this app, without a permission. */
export const smsRetriever = {
  /** From now on, for five minutes, the next message is read. */
  start: async (): Promise<void> => {
    await getOtp()
  },

  /** Reports the text of that message once. Returns the way to stop waiting. */
  onNextMessage(listener: (text: string) => void): () => void {
    const stop = () => {
      subscription.remove()
      removeListener()
    }
    const subscription = listen((text) => {
      // The system says this when the five minutes have passed.
      if (!text || text === 'Timeout Error.') return
      stop()
      listener(text)
    })
    return stop
  },
}
