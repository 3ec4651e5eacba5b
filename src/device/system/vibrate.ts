import { Vibration } from 'react-native'

/** One short pulse, as after a code was read. Does nothing where there is no motor. */
export function vibrate(milliseconds = 150): void {
  try {
    Vibration.vibrate(milliseconds)
  } catch {}
}
