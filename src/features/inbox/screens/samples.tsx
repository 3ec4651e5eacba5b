import type { ScreenProps } from '@/data/navigation/feature'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { ListInbox } from '../components/ListInbox'

export const BaseContainerInbox = ({ navigation }: ScreenProps) => (
  <BaseTemplate navigation={navigation} headerOptions={{ title: 'Base Container', back: true }}>
    <ListInbox />
  </BaseTemplate>
)
