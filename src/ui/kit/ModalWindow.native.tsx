/** On Android, a `Modal` is a window of its own: the screen reader stays inside, and finds its place again afterwards. */
export { Modal as ModalWindow } from 'react-native'
