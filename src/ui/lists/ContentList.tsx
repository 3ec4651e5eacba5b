import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/kit/Text'
import { appStyles } from '@/ui/theme'

interface Props {
  /** Rows of cells. */
  content: { title: ReactNode; value: ReactNode }[][]
}

/** A grid of labels with their values. */
export function ContentList({ content }: Props) {
  return (
    <View style={styles.grid} testID="contentList_id_b6y1k9rd">
      {content.map((row, index) => (
        <View key={index} style={styles.row}>
          {row.map(({ title, value }, column) => (
            <View key={column} style={appStyles.flex1}>
              <Text gray size12 marginBottomSmall>
                {title}
              </Text>
              <Text size14>{value}</Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { gap: 24 },
  row: { flexDirection: 'row', gap: 8 },
})
