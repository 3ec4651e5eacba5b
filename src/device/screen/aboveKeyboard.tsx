// The browser keeps the field that is typed in above its keyboard by itself.
export { View as AboveKeyboard } from 'react-native'
