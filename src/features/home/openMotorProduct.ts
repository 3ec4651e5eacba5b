import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { RootNavigation } from '@/data/navigation/root'
import { customNavigate } from '@/data/navigationHelpers'
import { defaultError } from '@/data/popups'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import type { FlowBag } from '@/data/store/define'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/telemetry'
import { NavType } from '@/helpers/enums'

/** A motorcycle as banners and strips promote it. */
export interface PromotedMotor extends FlowBag {
  catalogue_id?: number | string
  name?: string
  city_id?: number | string | null
  city?: FlowBag
  province?: FlowBag
}

const catalogue = () => store.getState().userFlow.motorCatalog
const fetchDetail = blocking((variant_id: unknown, reference_id: unknown) =>
  FETCH.getMotorCatalogDetail({ requestName: 'motorCatalogDetail' }, { variant_id, reference_id }),
)

/** Opens the catalogue's page of the motorcycle, with the prices of the place that was chosen there last. */
export async function initFetchMotorDetail(product: PromotedMotor) {
  const { catalogue_id, name } = product
  appInsights.userOpenScreen(ANALYTICS_SCREEN_NAME.motorDetail, { motor_id: catalogue_id, motor_name: name })
  try {
    const { data: motorDetail } = await fetchDetail(catalogue_id, catalogue().citySelected?.reference_id ?? null)
    const chosen = { dpSelected: null, tenorSelected: null, installmentSelected: null }
    await userAction.set({ motorCatalog: { ...catalogue(), ...chosen, motorDetail } })
    RootNavigation.navigate('MotorCatalogDetail')
    userAction.setLastSeenProductH1(product)
  } catch (error) {
    defaultError(error)
  }
}

/** Prices differ from place to place: whoever is sent a motorcycle without one chooses it first. */
export async function goToCatalogH1Detail(product: PromotedMotor) {
  const { city_id, city, province } = product
  if (city_id && city && province) {
    await userAction.set({ motorCatalog: { ...catalogue(), citySelected: city, provinceSelected: province } })
    return initFetchMotorDetail(product)
  }
  const customToggle = () => {
    customNavigate(null, { navType: NavType.BACK })
    initFetchMotorDetail(product)
  }
  RootNavigation.navigate('MotorCatalogFilter', { customToggle })
}
