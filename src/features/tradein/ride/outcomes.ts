import { FETCH } from '@/data/fetch'
import { getMotorCatalog, setMotorCatalog } from '@/data/motorCatalog'
import { changeMotorOrder } from '@/data/motorOrder'
import { leaveWishlist, showPopupJorfConfirmation } from '@/data/motorOrdering'
import { setDisablePushNotifRedirect } from '@/data/navigation/atoms'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { NAVIGATION_LIST } from '@/data/navigation/list'
import { customNavigate } from '@/data/navigationHelpers'
import { vouchersChanged } from '@/data/queries/vouchers'
import type { MotorOrderPayload } from '@/data/records/motorOrder'
import { store } from '@/data/store'
import { jorfAction, selectedVoucherAction } from '@/data/store/actions'
import { catalogH1OrderType } from '@/helpers/codes'
import { NavType } from '@/helpers/enums'
import { normalizeBoolean } from '@/helpers/params'
import { getRidingTest } from './ridingTest'

const TEST_RIDE = {
  orderType: catalogH1OrderType.ORDER_TYPE_TESTRIDE,
  orderTypeJorf: catalogH1OrderType.ORDER_TYPE_TESTRIDE,
}

/** What the credit application works with, besides the order itself. */
function keepForApplication(order: MotorOrderPayload) {
  const { colorSelected, installmentSelected } = getMotorCatalog()
  jorfAction.setJorfOrderPayload(order)
  jorfAction.setJorfMotorSelection(colorSelected ?? {})
  jorfAction.setJorfInstallment(installmentSelected ?? {})
  jorfAction.setJorfJourney('test_ride')
  return setMotorCatalog(TEST_RIDE)
}

/** A credit application is running: this motorcycle and its test ride take the place of the earlier one. */
export const changeMotor = (navigation: ScreenNavigation, order: MotorOrderPayload) =>
  new Promise<void>((done) => {
    const { orderPayload, motorSelected } = store.getState().jorfReducer
    const { color_id } = order
    showPopupJorfConfirmation({
      from: motorSelected.type,
      to: getMotorCatalog().motorSelected?.type,
      onNo: done,
      onYes: async () => {
        await keepForApplication(changeMotorOrder(orderPayload, { ...order, product_color: { color_id } }))
        done()
        navigation.navigate('CreditPreQualification')
      },
    })
  })

/** The test ride is booked at the end of a credit application, which begins here. */
export async function beginApplication(
  navigation: ScreenNavigation,
  order: MotorOrderPayload,
  goBackToForm: (nik?: string) => void,
) {
  const { province, city, district } = getRidingTest()
  jorfAction.setJorfLocation({ province, city, subdistrict: district })
  jorfAction.setJorfAutofillData({})
  await keepForApplication(order)
  navigation.navigate('CreditVerifyIdCard', { goBackToForm })
}

/** Books the test ride. What was sent doesn't stay beneath its result. */
export async function book(navigation: ScreenNavigation, order: MotorOrderPayload, eventId?: number | string) {
  const { data: ridingTestData } = await FETCH.ridingTestSave(
    { requestName: 'ridingTest', saveToredux: false, showAlertWhenError: true },
    order,
  )
  if (!normalizeBoolean(getMotorCatalog().motorDetail?.is_tradein)) selectedVoucherAction.resetSelectedVoucher()
  if (order.voucher) void vouchersChanged()
  void leaveWishlist(getRidingTest().motor?.variant_id)

  const { DASHBOARD, LANDINGEVENT, EVENT_TICKET } = NAVIGATION_LIST
  if (eventId)
    return customNavigate(navigation, {
      navType: NavType.RESET,
      nextPage: [DASHBOARD, LANDINGEVENT, EVENT_TICKET],
      nextParams: { id: eventId, refetch: 1, is_registered: 1 },
      customIndex: 2,
    })
  setDisablePushNotifRedirect(true)
  customNavigate(navigation, {
    navType: NavType.RESET,
    nextPage: [DASHBOARD, 'RidingTestSuccess'],
    nextParams: { ridingTestData },
    customIndex: 1,
  })
}
