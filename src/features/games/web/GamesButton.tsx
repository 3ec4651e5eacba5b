import { useMdConfig } from '@/data/queries/useMdConfig'
import { normalizeBoolean } from '@/helpers/params'
import { GamesContainer } from './GamesContainer'

/** The floating button for the games that the dealer offers. Renders nothing if there are none. */
export function GamesButton({ sheetMax }: { sheetMax?: number }) {
  const { games, iconGames } = useMdConfig()
  const hasWebGames = normalizeBoolean(games?.isShow)
  const hasOwnGames = normalizeBoolean(iconGames?.isShow)
  if (!hasWebGames && !hasOwnGames) return null
  return <GamesContainer sheetMax={sheetMax} showThirdPartyGames={hasWebGames} showNonThirdPartyGames={hasOwnGames} />
}
