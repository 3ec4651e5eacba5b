import { useRef } from 'react'
import { FETCH } from '@/data/fetch'
import { getMotorCatalog, setMotorCatalog } from '@/data/motorCatalog'
import { defaultError } from '@/data/popups'
import type { MotorCatalog } from '@/data/records/catalogue'

/** Asks what the chosen down payment and tenor come to. An estimate never outlives the choice that it was made for. */
export function useSimulation() {
  const latest = useRef(0)

  const simulate = async () => {
    const question = ++latest.current
    const { dpSelected, tenorSelected, motorDetail } = getMotorCatalog()
    if (!dpSelected || !tenorSelected) return
    try {
      const { data } = await FETCH.creditSimulationPricing(
        { requestName: 'creditSimulationPricing', showLoading: true, loadingType: 'block' },
        {
          product_variant_id: motorDetail?.product_variant_id,
          city_id: motorDetail?.city_id,
          dp: dpSelected.dpNominal,
          month: tenorSelected.tenorNominal,
        },
      )
      if (question === latest.current) await setMotorCatalog({ installmentSelected: data?.[0] ?? null })
    } catch (error) {
      defaultError(error)
    }
  }

  const choose = async (choice: Pick<MotorCatalog, 'dpSelected' | 'tenorSelected'>) => {
    await setMotorCatalog({ ...choice, installmentSelected: null })
    await simulate()
  }
  return { choose }
}
