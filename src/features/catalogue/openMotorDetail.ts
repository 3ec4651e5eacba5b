import { blocking } from '@/data/blocking'
import { RootNavigation } from '@/data/navigation/root'
import { defaultError } from '@/data/popups'
import { getMotorCatalog, setMotorCatalog } from '@/data/purchase/motorCatalog'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import type { MotorCatalog, MotorCatalogProduct } from '@/data/records/catalogue'
import { begin, store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { oneAtATime } from '@/helpers/oneAtATime'
import { motorQuery } from './api/catalogue'
import type { MotorDetailParams } from './params'

type Id = number | string

interface Opening {
  variantId: Id
  name?: string
  /** The price area. */
  referenceId?: Id | null
  /** What the catalogue learns on the way: a place. */
  choices?: Partial<MotorCatalog>
  /** The entry that was tapped, to be offered again as the last one seen. */
  lastSeen?: MotorCatalogProduct
}

const fetchMotor = blocking((variantId: Id, referenceId?: Id | null) =>
  rodanaQueryClient.fetchQuery({ ...motorQuery(variantId, referenceId), retry: false }),
)

const NO_CREDIT = { dpSelected: null, tenorSelected: null, installmentSelected: null }

/** The motorcycle that the person goes on with. Credit terms that were worked out for another one don't follow. */
export function goOnWith(motorDetail: MotorCatalogProduct, choices: Partial<MotorCatalog> = {}) {
  const isOther = getMotorCatalog().motorDetail?.id !== motorDetail.id
  return setMotorCatalog({ ...(isOther && NO_CREDIT), ...choices, motorDetail })
}

/** A credit application that changes its motorcycle has pages of its own. */
export const isInJourney = () => store.getState().jorfReducer.isJorfJourney
const detailPage = () => (isInJourney() ? 'MotorCatalogDetailJorf' : 'MotorCatalogDetail')

export const openDetailPage = (page: MotorDetailParams, how: 'navigate' | 'push' | 'replace' = 'navigate') =>
  RootNavigation[how](detailPage(), page)

export const pageOf = ({ variant_id, id, city_id }: MotorCatalogProduct): MotorDetailParams => ({
  variant_id: variant_id ?? id,
  reference_id: city_id ?? undefined,
})

const onlyOne = oneAtATime()

/** Fetches a variant with the prices of a place, then opens its page or what else follows. One tap at a time. */
export async function openMotor(
  { variantId, name, referenceId, choices, lastSeen }: Opening,
  open: (page: MotorDetailParams, motor: MotorCatalogProduct) => unknown = (page) => openDetailPage(page),
): Promise<boolean> {
  const isOpen = await onlyOne(async () => {
    appInsights.userOpenScreen(ANALYTICS_SCREEN_NAME.motorDetail, { motor_id: variantId, motor_name: name })
    try {
      const { data: motor } = await fetchMotor(variantId, referenceId)
      if (choices) await setMotorCatalog(choices)
      if (lastSeen) userAction.setLastSeenProductH1(lastSeen)
      await open({ variant_id: variantId, reference_id: referenceId ?? undefined }, motor)
      return true
    } catch (error) {
      defaultError(error)
      return false
    }
  })
  return Boolean(isOpen)
}

/** The same from outside of the catalogue: a purchase begins. Tells whether it worked. */
export const openMotorDetail = (opening: Opening) =>
  openMotor(opening, async (page) => {
    await begin('purchase')
    openDetailPage(page)
  })
