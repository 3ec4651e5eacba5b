import { useEffect, useEffectEvent, useRef } from 'react'
import { useProfileQuery } from '@/data/queries/useProfile'
import { afterModal, hideModal, showModal } from '@/data/queue'
import { formatPrice } from '@/helpers/numbers'
import { normalizeBoolean } from '@/helpers/params'
import { useIsInFront } from '@/ui/header/useIsInFront'
import { Text } from '@/ui/kit/Text'
import { openProfile } from '../openProfile'
import { useProfileDetail } from '../useProfileDetail'

/** What completing the profile gives where the backend doesn't say. */
const USUAL_POINTS = '1.500'

/** Invites whoever has an incomplete profile to complete it, once as long as the page stays, and only over that page. */
export function ProfileDetailListener() {
  const profile = useProfileQuery().data?.data
  const { data, isStateLoading, isCompleted, isError, isEmptyGroup } = useProfileDetail()
  const wasShown = useRef(false)
  const isInFront = useIsInFront()
  const isIncomplete = !!profile && !isStateLoading && !isCompleted && !normalizeBoolean(profile.completed?.status)
  const isDue = isInFront && isIncomplete

  const invite = useEffectEvent(() => {
    const points = isError || isEmptyGroup ? USUAL_POINTS : formatPrice(data?.total_point, '')
    showModal({
      title: 'Lengkapi Profil!',
      iconName: 'iconEditProfile',
      text: (
        <Text size14 center>
          {'Lengkapi profil kamu untuk\nmendapatkan '}
          <Text bold size14 main>
            {points}
          </Text>
          {' poin tambahan.'}
        </Text>
      ),
      buttonText: 'Lengkapi',
      onButtonPress: () => afterModal(openProfile),
      footerText: 'Tidak, nanti saja',
      footerAction: hideModal,
    })
  })
  useEffect(() => {
    if (!isDue || wasShown.current) return
    wasShown.current = true
    invite()
  }, [isDue])
  return null
}
