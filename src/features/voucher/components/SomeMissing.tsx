import { More } from '@/ui/More'

interface Props {
  isMissing: boolean
  onRetry: () => unknown
}

/** One of a picker's two lists could not come: nobody should think that their vouchers are gone. */
export const SomeMissing = ({ isMissing, onRetry }: Props) => (
  <More isFailed={isMissing} text="Sebagian voucher gagal dimuat." onRetry={onRetry} />
)
