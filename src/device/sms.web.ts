/** A browser reads no text messages: the code is typed, or offered by the keyboard of the phone. */
export const smsRetriever = {
  /** Reports the text of the next message once. Returns the way to stop waiting. */
  onNextMessage(_listener: (text: string) => void): () => void {
    return () => {}
  },
}
