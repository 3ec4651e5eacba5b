import { useEffect, useEffectEvent, useRef } from 'react'
import { placeOfPrices, setMotorCatalog, useMotorCatalog } from '@/data/purchase/motorCatalog'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { askForPlace, type TriggerHandle, useLocationPicker } from '@/features/location'
import { normalizeBoolean } from '@/helpers/params'
import { regionId } from '@/helpers/places'

/** The area whose prices count for the trade-in: the catalogue's, else the person's own. Without one it is asked for. */
export function usePriceArea() {
  const { citySelected } = useMotorCatalog()
  const { data, isKnown } = useLocationPicker()
  const canChoose = normalizeBoolean(useMdConfig().geoCoding?.enable)
  const trigger = useRef<TriggerHandle>(null)
  const hasArea = Boolean(regionId(citySelected?.reference_id))
  const isAtHome = Boolean(regionId(data?.region?.references_id))

  const begin = useEffectEvent(() => {
    if (hasArea) return
    if (isAtHome && data) void setMotorCatalog(placeOfPrices(data))
    // Only once: whoever can't choose now, without a network say, must be able to leave.
    else if (canChoose) askForPlace(() => trigger.current?.open())
  })
  useEffect(() => {
    if (isKnown || isAtHome) begin()
  }, [isKnown, isAtHome])

  return { hasArea, trigger }
}
