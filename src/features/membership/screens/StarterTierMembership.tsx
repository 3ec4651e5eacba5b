import { Text } from '@/ui/kit/Text'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'

export const StarterTierMembership = () => (
  <BaseTemplate headerOptions={{ back: true, title: 'Tier Membership' }}>
    <Text>Base templates</Text>
  </BaseTemplate>
)
