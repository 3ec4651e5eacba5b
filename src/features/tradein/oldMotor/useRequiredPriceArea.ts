import { useEffect, useEffectEvent, useRef } from 'react'
import { catalogPlaceOf, setMotorCatalog, useMotorCatalog } from '@/data/purchase/motorCatalog'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { promptForLocation, type TriggerHandle, useLocationPicker } from '@/features/location'
import { normalizeBoolean } from '@/helpers/params'
import { regionId } from '@/helpers/places'

/**
 * Makes sure that a price area is selected: that of the catalogue, or else of the user's home. Without either, prompts
 * for a location.
 */
export function useRequiredPriceArea() {
  const { citySelected } = useMotorCatalog()
  const { data, isLoaded } = useLocationPicker()
  const isGeocodingEnabled = normalizeBoolean(useMdConfig().geoCoding?.enable)
  const pickerRef = useRef<TriggerHandle>(null)
  const hasArea = Boolean(regionId(citySelected?.reference_id))
  const hasHomeArea = Boolean(regionId(data?.region?.references_id))

  const selectArea = useEffectEvent(() => {
    if (hasArea) return
    if (hasHomeArea && data) void setMotorCatalog(catalogPlaceOf(data))
    // Ask only once, so that users who can't choose now, for example offline, can leave the page.
    else if (isGeocodingEnabled) promptForLocation(() => pickerRef.current?.open())
  })
  useEffect(() => {
    if (isLoaded || hasHomeArea) selectArea()
  }, [isLoaded, hasHomeArea])

  return { hasArea, pickerRef }
}
