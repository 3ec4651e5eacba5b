import { useMdConfig } from '@/data/queries/useMdConfig'
import { useAppSelector } from '@/data/store'
import { getLocalTiles, shortTiles } from './tiles'

/** Returns the tiles that are defined in the app: `shortMenus` fit the page, `allMenus` are all. */
export function useMenu() {
  const config = useMdConfig()
  const isDisableIntroTestRide = useAppSelector(({ userFlow }) => userFlow.isDisableIntroTestRide)
  const isDisableIntroTradeIn = useAppSelector(({ userFlow }) => userFlow.isDisableIntroTradeIn)
  const allMenus = getLocalTiles(config, { isDisableIntroTestRide, isDisableIntroTradeIn })
  return { allMenus, shortMenus: shortTiles(allMenus) }
}
