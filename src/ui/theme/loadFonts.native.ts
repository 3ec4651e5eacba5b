import { loadAsync } from 'expo-font'

/** To be awaited before the first text is drawn, so that no text jumps. Never rejects: without them the app still reads. */
export async function loadFonts() {
  await loadAsync({
    'Montserrat-Regular': require('../../../assets/fonts/Montserrat-Regular.ttf'),
    'Montserrat-Medium': require('../../../assets/fonts/Montserrat-Medium.ttf'),
    'Montserrat-SemiBold': require('../../../assets/fonts/Montserrat-SemiBold.ttf'),
    'Montserrat-Bold': require('../../../assets/fonts/Montserrat-Bold.ttf'),
    'Montserrat-ExtraBold': require('../../../assets/fonts/Montserrat-ExtraBold.ttf'),
    'Montserrat-Italic': require('../../../assets/fonts/Montserrat-Italic.ttf'),
  }).catch(() => undefined)
}
