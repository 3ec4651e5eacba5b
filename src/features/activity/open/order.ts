import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { customNavigate } from '@/data/navigationHelpers'
import { defaultError } from '@/data/popups'
import type { CatalogOrderRecord, MotorOrderDetail, TrackedMotor } from '@/data/records/orders'
import { isRefusal } from '@/features/motor'
import { NavType, SurveyTrxType } from '@/helpers/enums'

/** The motorcycle that the order itself names. */
function motorIn({ transaction_type }: CatalogOrderRecord, detail: MotorOrderDetail): TrackedMotor {
  const { name, color, image } = detail.product ?? {}
  const order_status = detail.transaction_status as unknown as string
  return { motor_detail: { color: { name: color }, image, motor_type: name, order_status, transaction_type } }
}

/** The motorcycles of a purchase, as the dealer's records know them. */
async function trackedMotors(spk_number: string) {
  const { data } = await FETCH.postTrackingMotorOffline(
    { requestName: 'trackingMotorOffline', showAlertWhenError: false },
    { type: 'spknumber', parameter: spk_number },
  )
  return data?.[0]?.orders
}

const loadMotorOrder = blocking(async (order: CatalogOrderRecord, isOver: boolean) => {
  const { data } = await FETCH.postOrderMotorDetail({ requestName: 'getOrderMotorDetail' }, { id: order.id })
  if (!data) throw undefined
  const merged = { ...order, ...data, type: 'H1' }
  if (order.tradein) return merged
  const named = [motorIn(order, data)]
  if (!data.spk_number) return { ...merged, orders: named }
  const orders = await trackedMotors(data.spk_number).catch((error) => {
    // Dealers don't keep their records for ever: an old order opens without them.
    if (isOver && isRefusal(error)) return named
    throw error
  })
  return { ...merged, orders }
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
    const data =
      order.transaction_type === 'motorcycle' ? await loadMotorOrder(order, Boolean(mode)) : { ...order, type: 'H3' }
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
