import { appColors } from '@/ui/theme'
import { LoadingOverlay } from '@/ui/waiting/LoadingOverlay'

/** Fills a page of which nothing is there yet: there is nothing to dim. */
export const PageLoading = () => <LoadingOverlay visible color={appColors.collection.main} overlayColor="transparent" />
