/** Does nothing: on a phone, the user swipes. */
export const installMouseDrag = () => {}
