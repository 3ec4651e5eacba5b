import type { ScreenProps } from '@/data/navigation/feature'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { ListInbox } from '../messages/ListInbox'

export const BaseContainerInbox = ({ navigation }: ScreenProps) => (
  <BaseTemplate navigation={navigation} headerOptions={{ title: 'Base Container', back: true }}>
    <ListInbox />
  </BaseTemplate>
)
