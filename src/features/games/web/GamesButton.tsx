import { StyleSheet, View } from 'react-native'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { normalizeBoolean } from '@/helpers/params'
import { FAB_MARGIN, FAB_WIDTH } from './fabPlace'
import { GamesContainer } from './GamesContainer'

/**
 * The floating button with the games that the dealer offers; nothing where there are none. It looks out from the screen's
 * edge, no further than to where the words and buttons of a page's cards begin.
 */
export function GamesButton({ sheetMax }: { sheetMax?: number }) {
  const { games, iconGames } = useMdConfig()
  const hasWebGames = normalizeBoolean(games?.isShow)
  const hasOwnGames = normalizeBoolean(iconGames?.isShow)
  if (!hasWebGames && !hasOwnGames) return null
  return (
    <View style={styles.edge}>
      <GamesContainer
        sheetMax={sheetMax}
        imageName="FABImage2"
        showThirdPartyGames={hasWebGames}
        showNonThirdPartyGames={hasOwnGames}
      />
    </View>
  )
}

const LOOKS_OUT = 26

const styles = StyleSheet.create({
  edge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    pointerEvents: 'box-none',
    transform: [{ translateX: 2 * FAB_MARGIN + FAB_WIDTH - LOOKS_OUT }],
  },
})
