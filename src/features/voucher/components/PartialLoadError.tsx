import { LoadMoreFooter } from '@/ui/lists/LoadMoreFooter'

interface Props {
  visible: boolean
  onRetry: () => unknown
}

/** Shown when one of several lists couldn't be loaded, so that the user doesn't think that its vouchers are gone. */
export const PartialLoadError = ({ visible, onRetry }: Props) => (
  <LoadMoreFooter isFailed={visible} text="Sebagian voucher gagal dimuat." onRetry={onRetry} />
)
