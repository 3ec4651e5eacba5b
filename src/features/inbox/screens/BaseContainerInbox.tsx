import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { ListInbox } from '../messages/ListInbox'

export const BaseContainerInbox = () => (
  <BaseTemplate headerOptions={{ title: 'Base Container', back: true }}>
    <ListInbox />
  </BaseTemplate>
)
