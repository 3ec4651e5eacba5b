import type { ScreenNavigation } from '@/data/navigation/feature'
import { RootNavigation } from '@/data/navigation/root'
import { defaultError } from '@/data/popups'
import { afterModal, hideModal, showModal } from '@/data/queue'
import type { ZiruzCheck } from '@/data/records/games/scoreGame'
import { checkStake, redeemStake } from './api'
import { isScoreSent, SCORE_DETECTOR } from './rules'

const CHECK_IN_TAB = 5

/** Opens the form for a guess, and takes the stake once it was sent. */
export function usePlay(navigation: ScreenNavigation, id?: number | string) {
  const openForm = (game: number | string, url?: string) => {
    // The form tells of itself on every page it loads; a guess is paid once.
    let wasSent = false
    const onMessage = async ({ data }: { data: string }) => {
      if (wasSent || !isScoreSent(data)) return
      wasSent = true
      try {
        await redeemStake(game)
        RootNavigation.replace('ZiruzSubmissionSuccess')
      } catch (error) {
        defaultError(error)
        RootNavigation.pop()
      }
    }
    navigation.navigate('WebViewContainer', {
      url,
      title: 'Tebak Skor',
      javaScriptEnabled: true,
      injectedJavaScript: SCORE_DETECTOR,
      onMessage,
    })
  }

  const offerPoints = ({ title, message }: ZiruzCheck) =>
    showModal({
      title,
      text: message,
      iconName: 'kiravaWarning',
      buttonNo: 'Nanti Dulu',
      onButtonPressNo: hideModal,
      buttonYes: 'Tambah Poin',
      onButtonPressYes: () => afterModal(() => navigation.navigate('GameLanding', { tabIndex: CHECK_IN_TAB })),
    })

  return async () => {
    if (id === undefined) return
    try {
      const check = await checkStake(id)
      if (check.is_sufficient) openForm(id, check.link)
      else offerPoints(check)
    } catch (error) {
      defaultError(error)
    }
  }
}
