import { View, type ViewProps } from 'react-native'
import { useAsking } from './formPage'

/** Around a page's main button: while that is off, a press tells what is missing. */
export const Asking = (props: ViewProps) => <View {...useAsking()} {...props} />
