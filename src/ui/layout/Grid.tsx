import { Children } from 'react'
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'
import { chunkArray } from '@/helpers/lists'
import { sheetOf } from '@/ui/kit/look'

interface GridProps extends ViewProps {
  columns: number
  gap?: number
  /** Between the rows, where it differs. */
  rowGap?: number
}

/**
 * Columns of the same width, however much room there is: a scrollbar leaves less than the window has. Cards with
 * `flexGrow: 1` are as high as their row.
 */
export function Grid({ columns, gap = 0, rowGap = gap, style, children, ...props }: GridProps) {
  const row = sheetOf<ViewStyle>({ flexDirection: 'row', columnGap: gap })
  return (
    <View {...props} style={[sheetOf({ rowGap }), style]}>
      {chunkArray(Children.toArray(children), columns).map((cells, at) => (
        <View key={at} style={row}>
          {Array.from({ length: columns }, (_, place) => (
            <View key={place} style={styles.cell}>
              {cells[place]}
            </View>
          ))}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ cell: { flex: 1 } })
