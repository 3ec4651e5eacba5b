import { RootNavigation } from '@/data/navigation/root'
import { getMotorCatalog, setMotorCatalog } from '@/data/purchase/motorCatalog'
import type { MotorCatalogProduct } from '@/data/records/catalogue'
import { userAction } from '@/data/store/actions'
import { Analytics } from '@/device/reports/analytics'
import { motorDataFA } from '@/helpers/records'
import { detailPage, isInJourney, openMotorDetail } from '../openMotorDetail'

interface Options {
  referenceId?: number | string | null
  isCompareMode: boolean
  isTestRideMode: boolean
}

/** The test ride starts afresh with the motorcycle that was opened. */
async function handleRidingTest() {
  const { motorDetail: motor, provinceSelected: province, citySelected: city } = getMotorCatalog()
  await setMotorCatalog({ motorSelected: motor })
  await userAction.set({ ridingTest: { province, city, motor } })
  RootNavigation.navigate<string>(isInJourney() ? 'JorfRidingTestForm' : 'RidingTestForm')
}

/** What a tap on a motorcycle of the list leads to. */
export const openFromList =
  ({ referenceId, isCompareMode, isTestRideMode }: Options) =>
  (product: MotorCatalogProduct, isLastSeen = false) => {
    Analytics.logEvent(isLastSeen ? 'ClickLastSeenItem' : 'SelectCatalogH1Card', motorDataFA(product))
    const { id, variant_id: variantId = id, name } = product
    const isPlain = !isInJourney() && !isTestRideMode
    return openMotorDetail({
      variantId,
      name,
      referenceId,
      lastSeen: isPlain ? product : undefined,
      open: () => {
        // The page that the comparison began on stays beneath it.
        if (isCompareMode) return RootNavigation.push<string>(detailPage(), { isCompareMode })
        if (isTestRideMode && !isInJourney()) return handleRidingTest()
        return RootNavigation.navigate<string>(detailPage(), { isCompareMode })
      },
    })
  }
