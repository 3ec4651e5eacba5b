import { useEffect, useEffectEvent, useState } from 'react'
import { getCurrentRoute } from '@/data/navigation/atoms'
import { getInitialRoute } from '@/data/navigation/initial'
import { RootNavigation } from '@/data/navigation/root'
import { isTab } from '@/data/navigation/tabs'
import { errorTexts } from '@/data/popups'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import { askForSettings, useRemoteConfigQuery } from '@/data/queries/useRemoteConfigQuery'
import { getTokenFromRedux } from '@/data/request/token'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { splash } from '@/device/screen/splash'
import { beginIdleTasks, whenIdle } from '@/device/system/idle'
import { usePinActivityQuery, usePinStatusQuery } from '@/features/account/api/pin'
import {
  navigateToKiravaPin,
  navigateToOnboardingKiravaPin,
  navigateToSessionExpired,
  validateUserHasLoginPin,
} from '@/features/account/pin/pin'
import { navigateToLockedAccessLogin } from '@/features/account/pin/pinNotices'
import { askForMotorcycles } from '@/features/motor/api/lists'
import { prefetchScreens } from '@/shell/navigation/loaders'
// Registers the routes, which the first page is fetched by.
import '@/shell/navigation/routes'
import { afterOpening } from '@/shell/startup/afterOpening'
import { isPinRequired, type PinState, pinRoad, settlePinState } from '@/shell/startup/pinAtStart'
import { startRenderReport } from '@/shell/startup/renderReport'
import { useFonts } from '@/ui/theme/useFonts'

/** A tab comes within the dashboard. */
const fetchPage = (name: string) => prefetchScreens(name === 'Dashboard' ? [name, 'Landing'] : [name])

let restored: ReturnType<typeof userAction.initSync> | undefined

/**
 * Brings the stored session back before anything is drawn, and asks for the settings and the first page. Once in the life of
 * the process, by whoever comes first.
 */
export function getInitSync() {
  if (restored) return restored
  const session = userAction.initSync()
  restored = session
  fetchPage(getInitialRoute({ Intro: session.isOpenOnBoarding, Token: session.token }))
  askForSettings()
  // Nobody who may still have to enter a PIN gets that far.
  if (session.token && validateUserHasLoginPin()) askForMotorcycles()
  return session
}

const NO_PIN = -1

const reportOpened = startRenderReport()

/**
 * The way from the first frame to the first page: session, settings, loyalty PIN, first route. Each step happens once
 * in the life of the process.
 */
export function useStartup() {
  const [session] = useState(getInitSync)
  const { isLogin } = useAuthRedux()

  const settings = useRemoteConfigQuery()
  const [ready, setReady] = useState(false)
  const hasFonts = useFonts()
  if (settings.data && hasFonts && !ready) setReady(true)
  // A query loses its error while it is asked again: the error page would flicker.
  const [failure, setFailure] = useState<string>()
  const reason = settings.error ? errorTexts(settings.error).text : failure
  if (reason !== failure) setFailure(reason)

  const [pinState, setPinState] = useState<PinState>()
  const activity = usePinActivityQuery({ enabled: !pinState })
  const status = usePinStatusQuery({ enabled: !pinState })
  if (ready && !pinState) {
    const settled = settlePinState(isPinRequired(settings.data?.mdConfig, isLogin), activity, status)
    if (settled) setPinState(settled)
  }

  const [navigatorReady, setNavigatorReady] = useState(false)
  const [opened, setOpened] = useState(false)

  const arriveAt = (name: string) => void fetchPage(name).then(() => setOpened(true))
  const openFirstPage = () => {
    // The session may have ended on the way here, and nothing been drawn since.
    const first = getInitialRoute({ Intro: session.isOpenOnBoarding, Token: getTokenFromRedux(store.getState()) })
    if (first === 'Dashboard') askForMotorcycles()
    RootNavigation.reset(first)
    arriveAt(first)
  }

  const start = useEffectEvent(async (state: PinState) => {
    const road = pinRoad(state, {
      enteredHere: validateUserHasLoginPin(),
      introDue: session.isOpenKiravaOnboarding,
    })
    // Whoever has no PIN yet makes one here.
    const hasPin = activity.data?.status !== NO_PIN
    const askPin = () =>
      navigateToKiravaPin({
        noCloseBtn: true,
        successCallback: openFirstPage,
        activeState: hasPin ? 'input' : 'create',
      })
    if (road === 'open') openFirstPage()
    else if (road === 'onboarding') navigateToOnboardingKiravaPin(hasPin ? 'havePIN' : 'noPIN', askPin)
    else if (road === 'session-expired') navigateToSessionExpired({ successCallback: openFirstPage })
    else if (road === 'ask') {
      RootNavigation.reset('UserLogin')
      askPin()
    } else {
      const { title, description } = status.data?.data ?? {}
      await userAction.logOut()
      navigateToLockedAccessLogin(title, description)
    }
  })
  useEffect(() => {
    if (pinState && navigatorReady) start(pinState)
  }, [pinState, navigatorReady])

  useEffect(() => {
    if (failure && !ready) splash.hide()
  }, [failure, ready])
  useEffect(() => {
    if (!opened) return
    reportOpened(getCurrentRoute())
    whenIdle(afterOpening)
    beginIdleTasks()
  }, [opened])

  return {
    ready,
    /** Why nothing can be shown yet. */
    failure: ready || !hasFonts ? undefined : failure,
    /** The first page is there: what answers to messages and offers may come. */
    opened,
    onNavigateChange: (name: string) => {
      setNavigatorReady(true)
      // Whoever was stopped at the PIN and signed in anew has arrived as well.
      if (isTab(name)) arriveAt('Dashboard')
    },
  }
}
