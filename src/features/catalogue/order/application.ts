import { getMotorCatalog, setMotorCatalog } from '@/data/motorCatalog'
import { changeMotorOrder } from '@/data/motorOrder'
import { showPopupJorfConfirmation } from '@/data/motorOrdering'
import type { ScreenNavigation } from '@/data/navigation/feature'
import type { MotorOrderPayload } from '@/data/records/motorOrder'
import { store } from '@/data/store'
import { jorfAction, userAction } from '@/data/store/actions'
import type { JorfState } from '@/data/store/jorf'
import type { CatalogH1OrderType } from '@/helpers/codes'

/** An order that a credit application is for. */
interface Applied {
  order: MotorOrderPayload
  journey: JorfState['journey']
  orderType: CatalogH1OrderType
}

/** What the credit application works with, besides the order itself. */
function keepForApplication({ order, journey, orderType }: Applied) {
  const { colorSelected, installmentSelected } = getMotorCatalog()
  jorfAction.setJorfOrderPayload(order)
  jorfAction.setJorfMotorSelection(colorSelected ?? {})
  jorfAction.setJorfInstallment(installmentSelected ?? {})
  jorfAction.setJorfJourney(journey)
  return setMotorCatalog({ orderType, orderTypeJorf: orderType })
}

export const navigateToPrequalification = (navigation: ScreenNavigation) =>
  navigation.navigate('CreditPreQualification')

/** A credit application is running: this motorcycle takes the place of the earlier one, if the person agrees. */
export function changeMotor(navigation: ScreenNavigation, applied: Applied) {
  const { orderPayload, motorSelected } = store.getState().jorfReducer
  showPopupJorfConfirmation({
    from: motorSelected.type,
    to: getMotorCatalog().motorSelected?.type,
    onNo: () => {},
    onYes: async () => {
      // A test ride that was booked with the earlier motorcycle is over with it.
      if (!applied.order.riding_test) await userAction.set({ ridingTest: {} })
      await keepForApplication({ ...applied, order: changeMotorOrder(orderPayload, applied.order) })
      navigateToPrequalification(navigation)
    },
  })
}

interface Beginning extends Applied {
  /** Where the buyer lives: the application's forms start with it. */
  location: { province?: object | null; city?: object | null; subdistrict?: object | null }
  /** The application can't go on, so the order is completed where it came from. */
  goBackToForm: (nik?: string) => void
}

/** The order is placed at the end of a credit application, which begins here. */
export async function beginApplication(
  navigation: ScreenNavigation,
  { location, goBackToForm, ...applied }: Beginning,
) {
  jorfAction.setJorfLocation(location)
  jorfAction.setJorfAutofillData({})
  await keepForApplication(applied)
  navigation.navigate('CreditVerifyIdCard', { goBackToForm })
}
