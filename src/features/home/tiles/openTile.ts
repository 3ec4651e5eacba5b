import { hideOtherMenuSheet, showOtherMenuSheet } from '@/data/atoms'
import { outsideTarget } from '@/data/navigation/outside'
import { RootNavigation } from '@/data/navigation/root'
import { defaultError } from '@/data/popups'
import { getPartnerPage } from '@/data/queries/vouchers'
import type { TileMenuItem } from '@/data/records/home'
import { begin } from '@/data/store'
import { userAction } from '@/data/store/actions'
import type { UserFlow } from '@/data/store/userFlow'
import { handleTipsPopup } from '@/data/tipPopup'
import { Analytics } from '@/device/reports/analytics'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { testRideFlowType, tradeInStepType } from '@/helpers/enums'
import { isUrl } from '@/helpers/texts'
import { menuName } from './rules'

/** The partner's rewards; without an address there is nothing to open. */
async function openPartnerRewards() {
  try {
    const data = (await getPartnerPage())?.data?.raw_pure?.url
    if (isUrl(data)) RootNavigation.navigate('TadaWebView', { data })
  } catch (error) {
    defaultError(error)
  }
}

/** A purchase that was given up doesn't go along. */
const startPurchase = (flow: Partial<UserFlow>) => {
  void begin('purchase')
  userAction.set(flow)
}
const startTradeIn = () => {
  appInsights.userOpenScreen(ANALYTICS_SCREEN_NAME.tradeInFromDashboard)
  startPurchase({ tradeInFlow: tradeInStepType.T2 })
}
const startTestRide = () => startPurchase({ testRideFlow: testRideFlowType.F2 })

/** What some pages need to know of where the person comes from. */
const PREPARATIONS: Record<string, () => unknown> = {
  CatalogV2Landing: () => startPurchase({ tradeInFlow: tradeInStepType.T1 }),
  TradeIn_Onboarding: startTradeIn,
  TradeIn_OldMotorForm: startTradeIn,
  RidingTestOnboarding: startTestRide,
  RidingTestCatalogH1: startTestRide,
  ContractServiceLanding: () => userAction.set({ contractService: null }),
  HomecomingLanding: () => appInsights.userOpenScreen(ANALYTICS_SCREEN_NAME.mudik),
  SpecialRewards: openPartnerRewards,
  TipsAndTrick: () => handleTipsPopup(null),
}
const prepare = (target: string) => (Object.hasOwn(PREPARATIONS, target) ? PREPARATIONS[target]?.() : undefined)

/** Opens a tile's page. The backend names it, so it is one that the outside may open. */
export function openTilePage({ target, params }: TileMenuItem['action']) {
  const page = outsideTarget(target, params)
  if (page) RootNavigation.navigate(page.name, page.params ?? {})
}

/** Opens what a tile stands for, prepared for its page or as if another one were opened. */
export function handleTileMenu({ id, label, action, preparedAs }: TileMenuItem & { preparedAs?: string }) {
  const pressed = { menuName: menuName(label), id }
  Analytics.logEvent('ClickTileMenu', pressed)
  appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.iconFiturDashboard, pressed)
  if (action?.type === 'otherMenu') return showOtherMenuSheet()
  if (!action?.target) return
  hideOtherMenuSheet()
  prepare(preparedAs ?? action.target)
  if (action.type === 'navigate') openTilePage(action)
}
