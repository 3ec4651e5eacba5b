import { CommonActions, type NavigationAction, type NavigationState, StackActions } from '@react-navigation/native'
import { FETCH } from '@/data/fetch'
import { outsideTarget } from '@/data/navigation/outside'
import type { OpenPage, ParamsFor, RouteName } from '@/data/navigation/params'
import { RootNavigation } from '@/data/navigation/root'
import { alert, defaultError, errorTexts } from '@/data/popups'
import { afterModal, hideModal, showModal } from '@/data/queue'
import type { PopupAction } from '@/data/records/home'
import type { ProfileRecord } from '@/data/records/profile/profile'
import type { Failure, Reply } from '@/data/records/reply'
import { begin, store } from '@/data/store'
import { loadingAction, servicesAction, userAction } from '@/data/store/actions'
import type { UserFlow } from '@/data/store/userFlow'
import { Link } from '@/device/apps/links'
import { Analytics } from '@/device/reports/analytics'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { files, NOT_GRANTED } from '@/device/storage/files'
import { buildConfig } from '@/device/system/build'
import { formatDate, isExpired } from '@/helpers/dates'
import { LinkType, NavType, popupButtonActionType, SurveyStatus, SurveyTrxType, TipsType } from '@/helpers/enums'
import { normalizeBoolean, validateHttps, validateParams } from '@/helpers/params'
import { isUrl } from '@/helpers/texts'

/** The navigation object of a screen. Without one the navigation goes to the root. */
export type Navigator = { dispatch(action: NavigationAction): void } | null | undefined

export type NavTarget<Name extends RouteName = RouteName> = {
  /** A route, or a whole stack of them with the first at the bottom. */
  nextPage?: Name | readonly [...RouteName[], Name]
  navType: NavType
  /** How many screens `BACK` leaves. */
  customIndex?: number
} & (undefined extends ParamsFor<Name> ? { nextParams?: ParamsFor<Name> } : { nextParams: ParamsFor<Name> })

const go = (navigation: Navigator, action: NavigationAction) =>
  navigation ? navigation.dispatch(action) : RootNavigation.navigateDispatch(action)

/** The app-wide way of changing the screen. */
export function customNavigate<Name extends RouteName>(navigation: Navigator, target: NavTarget<Name>): void {
  const { navType, nextParams = {}, customIndex = 0 } = target
  if (navType === NavType.BACK) {
    go(navigation, customIndex > 0 ? StackActions.pop(customIndex) : CommonActions.goBack())
    return
  }
  const pages = typeof target.nextPage === 'string' ? [target.nextPage] : (target.nextPage ?? [])
  const name = pages[pages.length - 1]
  if (!name) return
  if (navType === NavType.ADD) go(navigation, CommonActions.navigate(name, nextParams))
  if (navType === NavType.REPLACE) go(navigation, StackActions.replace(name, nextParams))
  if (navType === NavType.RESET) {
    const routes = pages.map((page, index) => ({ name: page, params: index === pages.length - 1 ? nextParams : {} }))
    go(navigation, CommonActions.reset({ index: customIndex, routes }))
  }
}

/** Opens pages over the one that asks. */
export const pageOpener =
  (navigation?: Navigator): OpenPage =>
  (name, ...[params]) =>
    go(navigation, CommonActions.navigate(name, params ?? {}))

/** For `dispatch`: back to the first open screen of that name, dropping what lies above it; else the other action. */
export const createNavResetAction =
  (routeName: RouteName, fallback: NavigationAction) =>
  (state: NavigationState): NavigationAction => {
    const index = state.routes.findIndex(({ name }) => name === routeName)
    if (index < 0) return fallback
    const routes = state.routes.slice(0, index + 1)
    return CommonActions.reset({ ...state, routes, index })
  }

async function loadTip(tipsType: TipsType | '') {
  loadingAction.show({ type: 'overlay' })
  try {
    const reply = await FETCH.getTipsTrick({ requestName: 'getTipsTrick', showAlertWhenError: true }, {}, tipsType)
    return reply.data
  } catch {
    // The request has shown its own error.
    return undefined
  } finally {
    loadingAction.hide()
  }
}

/** Loads a tip and offers to read it. */
export async function handleTipsPopup(
  navigation: Navigator,
  tipsType: TipsType | '' = TipsType.dashboard,
): Promise<void> {
  Analytics.logEvent('ShowTipsTrickPopup', { tipsType })
  const data = await loadTip(tipsType)
  if (!data) return
  const event = { tipsType, title: data.title, id: data.popup_id }
  showModal({
    title: data.title,
    text: data.short_desc,
    iconName: 'iconTipsTrick',
    buttonNo: 'NANTI SAJA',
    buttonYes: 'LANJUT BACA',
    onButtonPressNo: () => {
      hideModal()
      Analytics.logEvent('CancelViewTips', event)
      appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.clickCloseGamification)
    },
    onButtonPressYes: () => {
      hideModal()
      afterModal(() => {
        Analytics.logEvent('ViewTipsDetail', event)
        appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.clickReadGamification)
        customNavigate(navigation, { navType: NavType.ADD, nextPage: 'GamificationDetail', nextParams: { data } })
      })
    },
  })
}

/** Does what the button of a popup or banner is for. */
export function handlePopupActionDetail(
  navigation: Navigator,
  popup: PopupAction,
  profile?: Partial<ProfileRecord> | null,
): false | null {
  const add = pageOpener(navigation)
  // The backend names the screen, so it gets only what the outside may open.
  const target = outsideTarget(popup.navigate || popup.navigateTo, validateParams(popup.navigateParams))

  if (normalizeBoolean(popup.is_ziruz)) add('ZiruzDetail', { id: popup.id })
  else if (popup.type === popupButtonActionType.detail) target && add(target.name, { data: popup })
  else if (popup.type === popupButtonActionType.page) target && add(target.name, target.params)
  else if (popup.type === popupButtonActionType.link) {
    if (popup.link_type === LinkType.INT)
      add('WebViewContainer', { url: validateHttps(popup.link), type: 'web', title: 'Banner' })
    else if (isUrl(popup.link)) Link.url(String(popup.link))
    else alert('Error', `Cant open ${popup.link ?? ''}`)
  } else if (popup.type === popupButtonActionType.action) {
    if (popup.action_name === 'open_booking') afterModal(() => servicesAction.show())
    if (popup.action_name === 'open_orvel_pay')
      return handleOrvelPay(normalizeBoolean(profile?.is_account_connect_orvelpay), navigation)
  }
  return null
}

/** Leads to the page that links the wallet, unless it is linked. */
export function handleOrvelPay(isLinked = true, navigation?: Navigator): false {
  if (!isLinked) linkWallet(navigation)
  return false
}

async function linkWallet(navigation: Navigator) {
  try {
    const reply = await FETCH.orvelPayLink(
      { requestName: 'connectOrvelPay', showLoading: true, loadingType: 'block' },
      { source_page: 'home', params: null },
    )
    const url: string | undefined = reply.data?.url
    if (!url) throw reply
    customNavigate(navigation, { navType: NavType.ADD, nextPage: 'OrvelPayContainer', nextParams: { url } })
  } catch (error) {
    alert('Info', errorTexts(error).text, 'iconImportant')
  }
}

/** A survey can be answered on its last day. One without a last day never ends. */
export const isSurveyOver = (lastDay?: string | null) => isExpired(formatDate(lastDay, 'YYYY-MM-DD'))

/**
 * Offers the satisfaction survey of a finished transaction. Resolves when it was offered; else it goes on to where the
 * transaction leads (or to the given target, or nowhere when silent) and rejects.
 */
export async function handleSurveyPopup(
  transactionId: number | string,
  type: SurveyTrxType,
  navigation: Navigator,
  negativeTarget?: NavTarget | null,
  silent = false,
): Promise<Reply> {
  const goOn = () => {
    if (!silent) customNavigate(navigation, negativeTarget ?? afterTransaction(type))
  }
  let reply: Reply
  try {
    reply = await FETCH.getSurveyQuestion(
      { requestName: 'getSurveyQuestion', showLoading: true },
      { survey_type: type, type_id: transactionId },
    )
    const { question_status: status, exp_date: lastDay } = reply.data
    if ((status !== SurveyStatus.START && status !== SurveyStatus.ON_PROGRESS) || isSurveyOver(lastDay)) throw reply
  } catch (error) {
    goOn()
    throw error
  }
  showModal({
    title: 'Yuk isi survei kepuasanmu sekarang',
    text: 'Partisipasi kamu sangat berarti untuk membantu servis kami menjadi lebih baik.',
    iconName: 'iconTriviaQuiz',
    buttonNo: 'NANTI SAJA',
    buttonYes: 'ISI SURVEI',
    onButtonPressNo: () => {
      hideModal()
      afterModal(goOn)
    },
    onButtonPressYes: () => {
      hideModal()
      afterModal(() =>
        customNavigate(navigation, {
          navType: NavType.RESET,
          nextPage: ['Dashboard', 'SurveyLanding'],
          nextParams: { trx_id: transactionId, type, paramRes: reply },
        }),
      )
    },
  })
  return reply
}

function afterTransaction(type: SurveyTrxType): NavTarget {
  if (type === SurveyTrxType.h2 || type === SurveyTrxType.h3) return { navType: NavType.ADD, nextPage: 'Activity' }
  if (type === SurveyTrxType.h1)
    return { navType: NavType.ADD, nextPage: 'Activity', nextParams: { mainTabIndex: 1, tabIndex: 1 } }
  return {
    navType: NavType.RESET,
    nextPage: type === SurveyTrxType.motor ? ['Dashboard', 'MyMotor'] : 'Dashboard',
  }
}

/** The account has added too many motorcycles of late. */
export const showPopupAddMotorLimit = (title?: string, text?: string) =>
  showModal({
    title: title || 'Tidak Bisa\n Menambahkan Motor',
    text: text || 'Mohon maaf, akun kamu sudah melewati batas tambah motor. Silahkan kembali dalam beberapa saat.',
    iconName: 'iconMotorFailed',
    iconStyle: { width: '100%', height: 180 },
    resizeMode: 'contain',
    buttonText: 'Ok',
    onButtonPress: hideModal,
  })

/** Says why no motorcycle can be added. A full account is led to where it can ask for more room. */
export function refuseAddMotor(navigation: Navigator, error: unknown): void {
  const { data, title, msg } = (error ?? {}) as Failure
  if (data?.type === 'ADD_LIMIT') showPopupAddMotorLimit(title, msg)
  else if (data?.type === 'MOTOR_LIMIT')
    customNavigate(navigation, { navType: NavType.ADD, nextPage: 'ConfirmationLimitMotor' })
  else defaultError(error)
}

/**
 * For each entrance to the registration of a motorcycle. `wish` says what waits for the new one; what waited for an earlier
 * one, and was given up, doesn't follow it.
 */
export async function beginRegistration(wish: Partial<UserFlow> = {}): Promise<void> {
  await begin('motor')
  const { homecomingData } = store.getState().userFlow
  const homecoming = homecomingData?.homecomingSelectMotor && {
    homecomingData: { ...homecomingData, homecomingSelectMotor: false },
  }
  await userAction.set({ ...homecoming, ...wish })
}

/** Opens the registration of a motorcycle when the account may have one more. */
export async function addMotorGlobal(
  navigation: Navigator,
  engineNumber?: string,
  isEngineNumberDisabled = false,
  silent = false,
): Promise<Reply> {
  try {
    const reply = await FETCH.getValidAddMotor({
      requestName: 'getValidAddMotor',
      showLoading: !silent,
    })
    await beginRegistration()
    customNavigate(navigation, {
      navType: NavType.ADD,
      nextPage: 'Motor_SearchEngine',
      nextParams: { engine_number: engineNumber, isEngineNumberDisabled },
    })
    return reply
  } catch (error) {
    refuseAddMotor(navigation, error)
    throw error
  }
}

/** Saves a captured picture, given as Base64, to the photo gallery. */
export async function saveSvgToDevice(base64: string): Promise<void> {
  const ending = base64.startsWith('/9j/') ? 'jpg' : 'png'
  try {
    await files.saveImage(base64, `${buildConfig.AppName} ${formatDate(new Date(), 'MM-D-YYYY-Hmmss')}.${ending}`)
  } catch (error) {
    if (!(error instanceof Error) || error.message !== NOT_GRANTED) throw error
    throw { code: NOT_GRANTED, msg: 'android permission not granted or rejected' }
  }
}
