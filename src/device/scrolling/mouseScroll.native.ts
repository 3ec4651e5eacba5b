/** A finger needs no help. */
export const installMouseScroll = () => {}
