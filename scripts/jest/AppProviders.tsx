import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { RodanaQueryProvider } from '@/data/queries/queryClient'
import { store } from '@/data/store'

/** What the app has around each of its pages. */
export const AppProviders = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <RodanaQueryProvider>{children}</RodanaQueryProvider>
  </Provider>
)
