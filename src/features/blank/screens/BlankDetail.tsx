import { Text } from '@/ui/kit/Text'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'

export const BlankDetail = () => (
  <BaseTemplate headerOptions={{ back: true, title: 'Blank Landing' }}>
    <Text>This is minimal setup blank detail page</Text>
  </BaseTemplate>
)
