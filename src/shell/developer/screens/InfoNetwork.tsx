import { NetworkLogView } from '@/shell/developer/NetworkLogView'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'

export const InfoNetwork = () => (
  <BaseTemplate headerOptions={{ title: 'Network Logger', back: true }} hideNetworkLog>
    <NetworkLogView />
  </BaseTemplate>
)
