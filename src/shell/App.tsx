import { AppNavigation } from '@/shell/navigation/AppNavigation'
import { installDevelopmentHandle } from '@/shell/navigation/developmentHandle'

installDevelopmentHandle()

export function App() {
  return <AppNavigation ready initial={{ initialRouteName: 'Dashboard' }} />
}
