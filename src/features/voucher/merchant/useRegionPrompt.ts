import { useEffect, useEffectEvent } from 'react'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { askForPlace, useLocationPicker } from '@/features/location'
import { normalizeBoolean } from '@/helpers/params'
import { useMerchantRegions } from '../api/merchants'

interface Options {
  /** The page knows of no region, neither chosen nor the person's own. */
  isMissing: boolean
  /** Enough is there for a question. */
  isReady: boolean
  openPicker: () => void
}

/** Merchants are listed by region: without one the person is asked for it, and again when they leave it open. */
export function useRegionPrompt({ isMissing, isReady, openPicker }: Options) {
  const { geoCoding } = useMdConfig()
  const regions = useMerchantRegions()
  const { isKnown } = useLocationPicker()
  const isWanted = isMissing && isKnown && normalizeBoolean(geoCoding?.enable)

  const opened = useEffectEvent(() => {
    if (isWanted) askForPlace(openPicker)
  })
  const canAsk = isReady && isKnown
  useEffect(() => {
    if (canAsk) opened()
  }, [canAsk])

  return {
    handleCloseSheet: () => {
      // Nobody can choose from an empty list.
      if (isWanted && regions.data?.length) askForPlace(openPicker)
    },
  }
}
