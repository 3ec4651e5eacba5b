import { blocking, IMPATIENT } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { RootNavigation } from '@/data/navigation/root'
import { defaultError } from '@/data/popups'
import { setMotorCatalog } from '@/data/purchase/motorCatalog'
import type { MotorCatalog, MotorCatalogProduct } from '@/data/records/catalogue'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'

type Id = number | string

interface Opening {
  variantId: Id
  name?: string
  /** The price area. */
  referenceId?: Id | null
  /** What the catalogue learns on the way: a place, a road. */
  choices?: Partial<MotorCatalog>
  /** The entry that was tapped, to be offered again as the last one seen. */
  lastSeen?: MotorCatalogProduct
  /** What follows once the catalogue holds the motorcycle; else its page. */
  open?: () => unknown
}

const fetchDetail = blocking((variant_id: Id, reference_id: Id | null) =>
  FETCH.getMotorCatalogDetail({ requestName: 'motorCatalogDetail', ...IMPATIENT }, { variant_id, reference_id }),
)

/** Nothing that was worked out for another motorcycle may follow the person to this one. */
export const NO_CREDIT = { dpSelected: null, tenorSelected: null, installmentSelected: null }

/** A credit application that changes its motorcycle has pages of its own. */
export const isInJourney = () => store.getState().jorfReducer.isJorfJourney
export const detailPage = () => (isInJourney() ? 'MotorCatalogDetailJorf' : 'MotorCatalogDetail')

let isOpening = false

/** Fetches a variant with the prices of a place and opens its page; tells whether that worked. One tap at a time. */
export async function openMotorDetail(opening: Opening): Promise<boolean> {
  const { variantId, name, referenceId, choices, lastSeen, open } = opening
  if (isOpening) return false
  isOpening = true
  appInsights.userOpenScreen(ANALYTICS_SCREEN_NAME.motorDetail, { motor_id: variantId, motor_name: name })
  try {
    const { data: motorDetail } = await fetchDetail(variantId, referenceId || null)
    await setMotorCatalog({ ...choices, ...NO_CREDIT, motorDetail })
    if (lastSeen) userAction.setLastSeenProductH1(lastSeen)
    await (open ? open() : RootNavigation.navigate('MotorCatalogDetail'))
    return true
  } catch (error) {
    defaultError(error)
    return false
  } finally {
    isOpening = false
  }
}
