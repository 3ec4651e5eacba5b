import { useEffect } from 'react'
import { AppState } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { AppStoreProvider } from '@/data/atoms'
import { onAppStateChange, RodanaQueryProvider } from '@/data/queryClient'
import { store } from '@/data/store'
import { MainApp } from '@/shell/MainApp'
import { AppNavigation } from '@/shell/navigation/AppNavigation'
import { installDevelopmentHandle } from '@/shell/navigation/developmentHandle'

installDevelopmentHandle()

export function App() {
  useEffect(() => {
    const subscription = AppState.addEventListener('change', onAppStateChange)
    return () => subscription.remove()
  }, [])

  return (
    <RodanaQueryProvider>
      <AppStoreProvider>
        <Provider store={store}>
          <SafeAreaProvider>
            <MainApp AppNavigation={AppNavigation} />
          </SafeAreaProvider>
        </Provider>
      </AppStoreProvider>
    </RodanaQueryProvider>
  )
}
