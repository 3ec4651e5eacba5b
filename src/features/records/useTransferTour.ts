import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useAppSelector } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { normalizeBoolean } from '@/helpers/params'
import { useTourGuideController } from '@/ui/tour/useTourGuideController'

const TOUR = 'TransferMotorTour'

/** What the header says of its right icon. */
export const TRANSFER_ZONE = {
  zone: 1,
  shape: 'circle',
  tourKey: TOUR,
  text: JSON.stringify({
    title: 'Panduan Transfer Motor',
    desc: 'Kamu bisa lihat informasi detail mengenai transfer motor di sini',
    showPagination: false,
  }),
} as const

/** Points out once on this phone where transfers are explained. */
export function useTransferTour() {
  const { canStart, start, eventEmitter } = useTourGuideController(TOUR)
  const wasShown = useAppSelector(({ userFlow }) => normalizeBoolean(userFlow.isShowWalkthroughTransferMotor))
  const isDue = useIsFocused() && canStart && !wasShown

  // biome-ignore lint/correctness/useExhaustiveDependencies: only what makes it due counts
  useEffect(() => {
    if (isDue) start()
  }, [isDue])
  useEffect(() => {
    const { setWalkthroughTransferMotor } = userAction
    eventEmitter.on('stop', setWalkthroughTransferMotor)
    return () => eventEmitter.off('stop', setWalkthroughTransferMotor)
  }, [eventEmitter])
}
