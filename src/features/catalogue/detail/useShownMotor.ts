import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { FETCH } from '@/data/fetch'
import { getMotorCatalog, placeOfPrices, setMotorCatalog, useMotorCatalog } from '@/data/purchase/motorCatalog'
import type { MotorCatalogProduct, MotorColorVariant } from '@/data/records/catalogue'
import { NO_CREDIT } from '../openMotorDetail'
import type { MotorDetailParams } from './params'

const isSame = (one: unknown, other: unknown) => String(one ?? '') === String(other ?? '')

const variantOf = (motor?: MotorCatalogProduct | null) => motor?.variant_id ?? motor?.id

/** Whether the record holds the motorcycle, and the prices, that a link or a promo asks for. */
const isStored = ({ variant_id, reference_id }: MotorDetailParams) => {
  const { motorDetail } = getMotorCatalog()
  if (!variant_id || !motorDetail) return !variant_id
  return isSame(variantOf(motorDetail), variant_id) && (!reference_id || isSame(motorDetail.city_id, reference_id))
}

/** Where the prices are for. The page can do without. */
async function readPlace({ province_id, city_id }: MotorDetailParams) {
  if (!province_id) return
  try {
    const { data: province } = await FETCH.getCatalogProvince({ requestName: 'motorCatalogProvince', cache: true }, {})
    const { data: city } = await FETCH.getCatalogCity({ requestName: 'catalogCity' }, { province_id })
    const place = placeOfPrices({
      province: province.find(({ id }) => Number(id) === Number(province_id)),
      city: city.find(({ id }) => Number(id) === Number(city_id)),
    })
    await setMotorCatalog({ province, city, ...place })
  } catch {}
}

/** The motorcycle that the page shows: the catalogue's record of it, asked for where the page is to show another one. */
export function useShownMotor(given?: MotorDetailParams) {
  const params = given ?? {}
  const { motorDetail: motor } = useMotorCatalog()
  const [error, setError] = useState<unknown>()
  const latest = useRef(0)

  const load = async () => {
    const { variant_id, reference_id } = params
    if (!variant_id) return
    latest.current += 1
    const request = latest.current
    setError(undefined)
    await setMotorCatalog({ motorDetail: null, ...NO_CREDIT })
    const place = readPlace(params)
    try {
      const asked = { variant_id, reference_id: reference_id ?? null }
      const { data } = await FETCH.getMotorCatalogDetail({ requestName: 'motorCatalogDetail' }, asked)
      await place
      if (request === latest.current) await setMotorCatalog({ motorDetail: data })
    } catch (failure) {
      if (request === latest.current) setError(failure)
    }
  }

  const begin = useEffectEvent(() => {
    if (params.reInitData || !isStored(params)) load()
  })
  const leave = useEffectEvent(() => {
    latest.current = 0
    void setMotorCatalog({ filterType: 'init' })
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever opens the page again, even for the same one, gives new parameters
  useEffect(() => begin(), [given])
  useEffect(() => leave, [])

  return { motor: motor ?? undefined, error, reload: load, isMissing: !motor && !params.variant_id }
}

/** Colour and number. They belong to the motorcycle that is shown; another one starts afresh. */
export function useChoice(motor?: MotorCatalogProduct) {
  const key = `${variantOf(motor)} ${motor?.city_id}`
  const [kept, setKept] = useState<{ key: string; colorId?: unknown; qty: number }>({ key, qty: 1 })
  const choice = kept.key === key ? kept : { key, qty: 1 }
  const colors = motor?.product_color ?? []
  return {
    qty: choice.qty,
    colorSelected: colors.find(({ color_id }) => color_id === choice.colorId) ?? colors[0],
    handleSwitchColor: ({ color_id }: MotorColorVariant) => setKept({ ...choice, colorId: color_id }),
    handleQtyMin: () => setKept({ ...choice, qty: Math.max(1, choice.qty - 1) }),
    handleQtyPlus: () => setKept({ ...choice, qty: choice.qty + 1 }),
  }
}
