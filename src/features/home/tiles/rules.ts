import type { MdConfig } from '@/data/records/config'
import type { TileMenuItem } from '@/data/records/home'

const OTHERS = 'Lainnya'
/** More tiles than these don't fit; the last place then leads to the others. */
const MOST = 8
const LAST_RANK = 999

/** The look of the tile pictures that belong to the app. */
export const themeSuffix = (theme: MdConfig['dashboardTheme'] = 'A') => (theme === 'B' || theme === 'D' ? 'V2' : 'V1')

/** The whole page needs the tiles: whatever else arrives in their place counts as none. */
export const sortTiles = (tiles: readonly (TileMenuItem | null)[] = []) =>
  (Array.isArray(tiles) ? tiles : [])
    .filter((tile): tile is TileMenuItem => Boolean(tile?.action))
    .sort((one, other) => one.order - other.order)

const otherMenu = (theme: MdConfig['dashboardTheme']): TileMenuItem => ({
  id: 10_000,
  order: 1000,
  label: OTHERS,
  info_tag: '',
  category: {},
  icon: `tileMenuOther${themeSuffix(theme)}`,
  action: { type: 'otherMenu', target: 'OtherMenu', params: {} },
})

/** The tiles of the page itself: all, or those that come first and the way to the others. */
export const shortMenu = (tiles: TileMenuItem[], theme: MdConfig['dashboardTheme']) =>
  tiles.length > MOST ? [...tiles.slice(0, MOST - 1), otherMenu(theme)] : tiles

interface TileGroup {
  group_label: string
  menu: TileMenuItem[]
}

/** One group for each caption; its first tile gives the group its rank. */
export function groupMenuByCategory(tiles: readonly TileMenuItem[]): TileGroup[] {
  const groups = new Map<string, TileGroup & { rank: number }>()
  for (const tile of tiles) {
    const group_label = tile.category?.label || OTHERS
    const group = groups.get(group_label) ?? { group_label, menu: [], rank: tile.category?.group_order ?? LAST_RANK }
    group.menu.push(tile)
    groups.set(group_label, group)
  }
  return [...groups.values()]
    .sort((one, other) => one.rank - other.rank)
    .map(({ group_label, menu }) => ({ group_label, menu }))
}

/** How reports name a tile. */
export const menuName = (label = '') => label.replace(/\s/g, '')
