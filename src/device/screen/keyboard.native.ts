/** Phones are typed on by their screen. */
export const onTypedKey = (_listener: (key: string) => void) => () => {}
export const installSpaceKey = () => {}
export const keepFocus = () => {}
export const goOnIn = (_view: unknown) => {}
export const holdKeys = () => () => {}
/** Here the keyboard lies over the foot of the page, which keeps its height. */
export const useKeyboardUp = () => false
export const usePasswordFilledIn = () => false
