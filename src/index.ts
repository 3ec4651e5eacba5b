import '@/shell/background'
import { registerRootComponent } from 'expo'
import { AppRegistry } from 'react-native'
import { App } from '@/shell/App'

AppRegistry.registerComponent('Rodana', () => App)
registerRootComponent(App)
