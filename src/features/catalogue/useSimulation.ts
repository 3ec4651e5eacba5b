import { useRef } from 'react'
import { FETCH } from '@/data/fetch'
import { defaultError } from '@/data/popups'
import { getMotorCatalog, setMotorCatalog } from '@/data/purchase/motorCatalog'
import type { MotorCatalog, MotorCatalogProduct } from '@/data/records/catalogue'

type Amount = number | string

/** What a motorcycle costs a month on these terms; nothing where nobody can tell. */
export async function fetchEstimate(motor: MotorCatalogProduct | null | undefined, dp: Amount, month: Amount) {
  const { data } = await FETCH.creditSimulationPricing(
    { showLoading: true, loadingType: 'block' },
    { product_variant_id: motor?.product_variant_id, city_id: motor?.city_id, dp, month },
  )
  return data?.[0] ?? null
}

/** Asks what the chosen down payment and tenor come to. An estimate never outlives the choice that it was made for. */
export function useSimulation() {
  const latest = useRef(0)

  const simulate = async () => {
    const question = ++latest.current
    const { dpSelected, tenorSelected, motorDetail } = getMotorCatalog()
    if (!dpSelected || !tenorSelected) return
    try {
      const installmentSelected = await fetchEstimate(motorDetail, dpSelected.dpNominal, tenorSelected.tenorNominal)
      if (question === latest.current) await setMotorCatalog({ installmentSelected })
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
