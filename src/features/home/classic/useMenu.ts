import { useMdConfig } from '@/data/queries/useMdConfig'
import { useAppSelector } from '@/data/store'
import { getLocalTiles, shortTiles } from './tiles'

/** The tiles that the app itself knows: those that fit the page, and all of them. */
export function useMenu() {
  const config = useMdConfig()
  const isDisableIntroTestRide = useAppSelector(({ userFlow }) => userFlow.isDisableIntroTestRide)
  const isDisableIntroTradeIn = useAppSelector(({ userFlow }) => userFlow.isDisableIntroTradeIn)
  const allMenus = getLocalTiles(config, { isDisableIntroTestRide, isDisableIntroTradeIn })
  return { allMenus, shortMenus: shortTiles(allMenus) }
}
