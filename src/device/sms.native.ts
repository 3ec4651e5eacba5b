import { getOtp, addListener as listen, removeListener } from 'react-native-otp-verify'

/** Android's SMS retriever: hands over the next message that is meant for this app, without a permission. */
export const smsRetriever = {
  /** Reports the text of the next message once. Returns the way to stop waiting. */
  onNextMessage(listener: (text: string) => void): () => void {
    let done = false
    const stop = () => {
      if (done) return
      done = true
      subscription.remove()
      removeListener()
    }
    const subscription = listen((text) => {
      // The system says this when five minutes have passed without a message.
      if (!text || text === 'Timeout Error.') return
      stop()
      listener(text)
    })
    getOtp().catch(stop)
    return stop
  },
}
