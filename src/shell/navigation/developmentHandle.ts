import { Platform } from 'react-native'
import { getCurrentRoute } from '@/data/navigation/atoms'
import { navigationRef, RootNavigation } from '@/data/navigation/root'

/** Lets scripts open any screen of a development build in the browser: `rodana.open('MyMotor')`. */
export const installDevelopmentHandle = () => {
  if (!__DEV__ || Platform.OS !== 'web') return
  Object.assign(globalThis, {
    rodana: {
      open: (name: string, params?: object) => RootNavigation.navigate(name, params),
      back: () => navigationRef.isReady() && navigationRef.canGoBack() && navigationRef.goBack(),
      reset: (name: string, params?: object) => RootNavigation.reset(name, params),
      currentRoute: getCurrentRoute,
    },
  })
}
