import { Text as NativeText, type TextProps } from 'react-native'

/** A text of what this folder draws itself; like all texts of the app it keeps its size whatever the system says. */
export const Text = (props: TextProps) => <NativeText allowFontScaling={false} {...props} />
