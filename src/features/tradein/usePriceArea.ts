import { useEffect, useEffectEvent, useRef } from 'react'
import { placeOfPrices, setMotorCatalog, useMotorCatalog } from '@/data/motorCatalog'
import { useMdConfig } from '@/data/queries/useMdConfig'
import type { PickerOption } from '@/data/records/location'
import { showPopupLocation, type TriggerHandle, useLocationPicker } from '@/features/location'
import { normalizeBoolean } from '@/helpers/params'

const TEXT = 'Untuk melanjutkan proses ini, silahkan pilih lokasi kamu terlebih dahulu yaa!'

/** The area whose prices count for the trade-in: the catalogue's, else the person's own. Without one it is asked for. */
export function usePriceArea() {
  const { citySelected, provinceSelected } = useMotorCatalog()
  const { data, loading } = useLocationPicker()
  const canChoose = normalizeBoolean(useMdConfig().geoCoding?.enable)
  const trigger = useRef<TriggerHandle>(null)
  const hasArea = Boolean(citySelected?.reference_id)
  const isAtHome = Boolean(data?.region?.references_id)

  const ask = () => {
    if (canChoose) showPopupLocation(() => trigger.current?.open(), TEXT)
  }
  const begin = useEffectEvent(() => {
    if (hasArea) return
    if (isAtHome && data) void setMotorCatalog(placeOfPrices(data))
    else ask()
  })
  const isKnown = hasArea || isAtHome || !loading
  // biome-ignore lint/correctness/useExhaustiveDependencies: the person's place may become known after the question
  useEffect(() => {
    if (isKnown) begin()
  }, [isKnown, isAtHome])

  const filterValue: Record<string, PickerOption> = {
    province: {
      id: provinceSelected?.province_id ?? '',
      name: provinceSelected?.name,
      data: provinceSelected ?? undefined,
    } as PickerOption,
    city: {
      id: citySelected?.city_id ?? '',
      name: citySelected?.name,
      data: citySelected ?? undefined,
    } as PickerOption,
  }
  return {
    hasArea,
    trigger: {
      ref: trigger,
      filter: true,
      filterType: 'motor-catalog' as const,
      filterValue,
      filterValueText: [citySelected?.name, provinceSelected?.name].filter(Boolean).join(', '),
      onClose: () => {
        if (!hasArea) ask()
      },
    },
  }
}
