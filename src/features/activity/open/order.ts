import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { customNavigate } from '@/data/navigationHelpers'
import { defaultError } from '@/data/popups'
import type { CatalogOrderRecord, MotorOrderDetail, TrackedMotor } from '@/data/records/orders'
import { NavType, SurveyTrxType } from '@/helpers/enums'

/** The motorcycles of a purchase: as the dealer's records know them, or the one that the order names. */
async function motorsOf({ transaction_type }: CatalogOrderRecord, detail: MotorOrderDetail) {
  const { spk_number, product, transaction_status } = detail
  if (spk_number) {
    const { data } = await FETCH.postTrackingMotorOffline(
      { requestName: 'trackingMotorOffline', showAlertWhenError: false },
      { type: 'spknumber', parameter: spk_number },
    )
    return data?.[0]?.orders
  }
  const { name, color, image } = product ?? {}
  const order_status = transaction_status as unknown as string
  const motor: TrackedMotor = {
    motor_detail: { color: { name: color }, image, motor_type: name, order_status, transaction_type },
  }
  return [motor]
}

const loadMotorOrder = blocking(async (order: CatalogOrderRecord) => {
  const { data } = await FETCH.postOrderMotorDetail({ requestName: 'getOrderMotorDetail' }, { id: order.id })
  if (!data) throw undefined
  const merged = { ...order, ...data, type: 'H1' }
  return order.tradein ? merged : { ...merged, orders: await motorsOf(order, data) }
})

/** A trade-in shows everything on its card. */
export const canOpen = ({ transaction_type }: CatalogOrderRecord) => transaction_type !== 'tradein'

/** Opens an order's page. From among those that are over, one can complain about it there. */
export async function handleNavOrderDetail(
  order: CatalogOrderRecord,
  navigation: ScreenNavigation,
  mode?: 'complaint',
) {
  try {
    const data = order.transaction_type === 'motorcycle' ? await loadMotorOrder(order) : { ...order, type: 'H3' }
    navigation.navigate('OrderSuccessDetail', { data, ...(mode && { mode }) })
  } catch (error) {
    defaultError(error)
  }
}

export function handleRating(
  { order_id, transaction_type, is_rating }: CatalogOrderRecord,
  navigation: ScreenNavigation,
) {
  if (is_rating) return
  navigation.navigate('RatingAction', { id: order_id, type: 'order', orderType: transaction_type })
}

export const handleSurvey = ({ id, transaction_type }: CatalogOrderRecord, navigation: ScreenNavigation) =>
  customNavigate(navigation, {
    navType: NavType.RESET,
    nextPage: ['Dashboard', 'SurveyLanding'],
    customIndex: 1,
    nextParams: {
      trx_id: id ?? null,
      type: transaction_type === 'catalogue' ? SurveyTrxType.h3 : SurveyTrxType.h1,
    },
  })
