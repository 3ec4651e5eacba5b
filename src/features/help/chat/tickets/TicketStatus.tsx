import { Text } from '@/ui/kit/Text'
import { appColors } from '@/ui/theme'

const { main, green_v2 } = appColors.collection

export const TicketStatus = ({ is_resolve }: { is_resolve?: boolean }) => (
  <Text semibold size12 style={{ color: is_resolve ? main : green_v2 }}>
    {is_resolve ? 'Selesai' : 'Dalam Proses'}
  </Text>
)
