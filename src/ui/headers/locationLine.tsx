import type { ComponentType } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export interface LocationLineProps {
  lightMode?: boolean
  triggerDropdownWithWhenError?: boolean
  triggerDropdownWithRefreshButton?: boolean
  withStateLoading?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

let Line: ComponentType<LocationLineProps> | undefined

/** The line belongs to the location picker, a feature, which this room doesn't know: the shell plugs it in at the start. */
export const plugLocationLine = (line: ComponentType<LocationLineProps>) => {
  Line = line
}

/** Where the person is, with a way to choose another place. */
export const LocationLine = (props: LocationLineProps) => (Line ? <Line {...props} /> : null)
