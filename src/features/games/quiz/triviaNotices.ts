import { afterModal, showModal } from '@/data/modals'
import { RootNavigation } from '@/data/navigation/root'
import type { TriviaAnswerResult } from '@/data/records/games/game'
import { isEmpty } from '@/helpers/lists'
import { normalizeBoolean } from '@/helpers/params'

const afterClosing = (next?: () => void) => () => next && afterModal(next)

/** Shows whether the answer was right, and offers a tip to read. `onClose` is called before the tip's page opens. */
export function showAnswerResult(answer?: TriviaAnswerResult, onClose?: () => void): void {
  const tips = answer?.tips
  const isRight = normalizeBoolean(answer?.result)
  const openTips = () => {
    onClose?.()
    RootNavigation.navigate('GamificationDetail', { data: tips })
  }
  showModal({
    title: isRight ? 'Jawaban kamu benar!' : 'Jawaban kamu salah!',
    text: tips?.short_desc,
    iconName: isRight ? 'img-quiz-correct' : 'img-quiz-incorrect',
    resizeMode: 'contain',
    ...(!isEmpty(tips) && { buttonNo: 'LANJUT BACA', onButtonPressNo: afterClosing(openTips) }),
    buttonYes: 'OK',
    onButtonPressYes: afterClosing(onClose),
  })
}

export const showModalNoTriviaQuestionsExist = (onClose?: () => void): void =>
  showModal({
    title: 'Oops! Trivia tidak punya pertanyaan',
    text: 'Nantikan trivia lainnya lagi',
    iconName: 'iconFail',
    buttonText: 'Kembali',
    onButtonPress: afterClosing(onClose),
  })
