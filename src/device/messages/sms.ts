/** A browser reads no text messages: the code is typed, or offered by the keyboard of the phone. */
export const smsRetriever = {
  /** From now on, for five minutes, the next message is read. */
  start: (): Promise<void> => Promise.reject({ status: 0, msg: 'only Android' }),

  /** Reports the text of that message once. Returns the way to stop waiting. */
  onNextMessage(_listener: (text: string) => void): () => void {
    return () => {}
  },
}
