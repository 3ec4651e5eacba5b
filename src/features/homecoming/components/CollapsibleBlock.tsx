import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FoldabSegmentV2, type FoldabSegmentV2Props } from '@/ui/lists/FoldabSegmentV2'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

/** A white box with collapsible content. */
export const CollapsibleBlock = ({ children, ...segment }: FoldabSegmentV2Props & { children: ReactNode }) => (
  <View style={styles.box}>
    <FoldabSegmentV2 titleStyle={appStyles.fontBold} {...segment}>
      <View style={styles.content}>{children}</View>
    </FoldabSegmentV2>
  </View>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  box: { padding: gutter.base, backgroundColor: appColors.collection.white },
  content: { gap: 12, paddingTop: gutter.base },
})
