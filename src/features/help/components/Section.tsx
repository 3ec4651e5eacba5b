import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/kit/Text'

/** A part of the help centre under its heading. */
export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text semibold size16 black role="heading">
      {title}
    </Text>
    {children}
  </View>
)

const styles = StyleSheet.create({ section: { gap: 12 } })
