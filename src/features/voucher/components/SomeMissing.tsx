import { More } from '@/ui/lists/More'

interface Props {
  isMissing: boolean
  onRetry: () => unknown
}

/** One of several lists could not come: nobody should think that its vouchers are gone. */
export const SomeMissing = ({ isMissing, onRetry }: Props) => (
  <More isFailed={isMissing} text="Sebagian voucher gagal dimuat." onRetry={onRetry} />
)
