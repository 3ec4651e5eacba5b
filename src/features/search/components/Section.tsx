import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from '@/ui/kit/Text'
import { appMetrics } from '@/ui/theme'

export const Section = ({ title = '', children }: { title?: string; children: ReactNode }) => (
  <View style={{ gap: appMetrics.gutter.small }}>
    <Text semibold size14 black role="heading" aria-level={2}>
      {title}
    </Text>
    {children}
  </View>
)
