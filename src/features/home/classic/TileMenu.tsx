import { ScrollView, StyleSheet, View } from 'react-native'
import { appMetrics } from '@/ui/theme'
import { handleTileMenu } from '../tiles/openTile'
import { DefaultTile, TILES_INSET, WalkThroughTile } from '../tiles/Tile'
import type { LocalTileItem } from './tiles'
import { useMenu } from './useMenu'

interface TileMenuProps {
  /** Begins the automation ids. */
  tag?: string
  tourKey?: string
  /** "grid": those that fit the page. Anything else: all of them, in one row to be scrolled. */
  type?: string
  /** Runs for "Lainnya". */
  onPressOther?: () => void
}

/** The older home page's tiles. */
export function TileMenu({ tag = 'TileMenu', tourKey, type = 'grid', onPressOther }: TileMenuProps) {
  const { allMenus, shortMenus } = useMenu()
  const isGrid = type === 'grid'
  const press = (tile: LocalTileItem) => {
    if (tile.action.type === 'otherMenu' && onPressOther) onPressOther()
    else handleTileMenu(tile)
  }
  const tiles = (isGrid ? shortMenus : allMenus).map((item, index) => {
    const tile = { item, index, testIDPrefix: tag, onPress: press }
    return item.walkthroughable ? (
      <WalkThroughTile key={item.label} {...tile} tourKey={tourKey} />
    ) : (
      <DefaultTile key={item.label} {...tile} />
    )
  })
  if (isGrid) return <View style={styles.grid}>{tiles}</View>
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {tiles}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: appMetrics.gutter.base, paddingHorizontal: TILES_INSET },
  row: { paddingHorizontal: TILES_INSET },
})
