import type { ScreenProps } from '@/data/navigation/feature'
import { NetworkLogView } from '@/shell/developer/NetworkLogView'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'

export const InfoNetwork = ({ navigation }: ScreenProps) => (
  <BaseTemplate navigation={navigation} headerOptions={{ title: 'Network Logger', back: true }} hideNetworkLog>
    <NetworkLogView />
  </BaseTemplate>
)
