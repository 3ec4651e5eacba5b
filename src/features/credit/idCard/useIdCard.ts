import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { blocking } from '@/data/blocking'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { alert } from '@/data/popups'
import type { IdCardPhoto } from '@/data/records/credit'
import { useAppSelector } from '@/data/store'
import { loadingAction, userAction } from '@/data/store/actions'
import { onlyNumber } from '@/helpers/numbers'
import { checkNik, uploadCard, useCreditConfig } from '../api/application'
import { report } from '../application'
import type { VerifyIdCardParams } from '../params'
import { EMPTY_CARD, mayApply, readCard } from '../rules/card'

const CHECKING = { type: 'lottie', title: 'Mohon tunggu', content: 'Data sedang diproses' } as const

const REFUSAL = 'Jorf belum bisa memproses pengajuan kredit untuk nomor KTP ini.'
const WAY_ON = 'Kamu tetap bisa memesan dengan melengkapi data dirimu.'

/** The applicant's ID card: its photo, what the backend reads on it, and whether its owner may apply. */
export function useIdCard(navigation: ScreenNavigation, params: VerifyIdCardParams) {
  const [goBackToForm] = useState(() => params?.goBackToForm)
  const config = useCreditConfig()
  const { ocr_type, field_options } = config.data?.data ?? {}
  const photo: IdCardPhoto | undefined = useAppSelector(({ userFlow }) => userFlow.userCredit?.camera || undefined)
  const [card, setCard] = useState(EMPTY_CARD)
  const checkedNik = useRef('')
  /** The photo that the backend has. */
  const sentPhoto = useRef('')

  const send = async (picture: IdCardPhoto, ocr: boolean) => {
    const answer = await uploadCard(picture, ocr)
    sentPhoto.current = picture.uri
    return answer
  }
  const read = useEffectEvent(
    blocking(async (picture: IdCardPhoto) => {
      try {
        const found = readCard((await send(picture, true))?.ocr)
        if (found) setCard(found)
      } catch {
        // The request has told why. The number can be typed, and the photo goes along with it.
      }
    }),
  )
  const isReadAtOnce = ocr_type === 'upload'
  useEffect(() => {
    if (photo && isReadAtOnce && photo.uri !== sentPhoto.current) read(photo)
  }, [photo, isReadAtOnce])
  useEffect(() => () => void userAction.set({ userCredit: undefined }), [])

  const check = async (picture: IdCardPhoto) => {
    loadingAction.show(CHECKING)
    try {
      if (card.nik !== checkedNik.current) {
        if (!mayApply(await checkNik(card.nik))) return false
        checkedNik.current = card.nik
      }
      if (picture.uri !== sentPhoto.current) await send(picture, false)
      return true
    } finally {
      loadingAction.hide('lottie')
    }
  }
  const submit = async () => {
    if (!photo) return
    report('creditCheckCdb')
    const leave = () => goBackToForm?.(card.nik)
    try {
      if (!(await check(photo))) {
        leave()
        return alert('Pengajuan belum bisa dilanjutkan', goBackToForm ? `${REFUSAL} ${WAY_ON}` : REFUSAL)
      }
    } catch {
      // The request has told why; everything stays for another try.
      return
    }
    navigation.navigate('CreditConfirmationProcess', { params: { ...card, job_status: null }, handleBack: leave })
  }

  return {
    config,
    photo,
    nik: card.nik,
    setNik: (text: string) => setCard({ ...card, nik: onlyNumber(text) }),
    removePhoto: () => {
      // The next card may be somebody else's, and unreadable.
      setCard(EMPTY_CARD)
      void userAction.set({ userCredit: { camera: '' } })
    },
    isReady: card.nik.length === 16 && Boolean(photo && field_options),
    submit,
  }
}
