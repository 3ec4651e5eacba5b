import { PageLoading } from '@/shell/navigation/Notice'

/**
 * The page that is open while the app decides which page comes first. The splash screen covers it, unless the app has
 * started without a network: then the user sees that it is loading.
 */
export const BlankPage = () => <PageLoading />
