import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import type { ScreenProps } from '@/data/navigation/feature'
import { defaultError } from '@/data/popups'
import { hideModal, showModal } from '@/data/queue'
import type { DailyChallengeData, DailyChallengeItem } from '@/data/store/dailyChallenge'
import { formatPrice } from '@/helpers/numbers'
import { Text } from '@/ui/kit/Text'
import { LoadFailed } from '@/ui/LoadFailed'
import { PercentageCircle } from '@/ui/PercentageCircle'
import { ToggleSwitch } from '@/ui/ToggleSwitch'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import type { RewardParams } from '../params'
import { completeSlot, isReminded, useDailyChallengeQuery, useReminderSwitch } from './api'
import { boardOf, CYCLE, progressOf, SlotStatus } from './board'
import { Timeline_v2 } from './Timeline_v2'

export interface DailyChallengeLandingProps extends ScreenProps<RewardParams> {
  hideHeader?: boolean
  disableBottomSAV?: boolean
  /** The route that today's challenge returns to. */
  goBackTo?: string
  /** Asks anew whenever the page comes to the front. */
  refresh?: boolean
}

/** The cycle of seven daily challenges, with today's to play. */
export function DailyChallengeLandingRef(props: DailyChallengeLandingProps) {
  const { navigation, hideHeader, disableBottomSAV, goBackTo = 'DailyChallengeScreen' } = props
  const query = useDailyChallengeQuery()
  const { data: reply, error, isPending, refetch } = query
  const toggleReminder = useReminderSwitch(query)
  useReward(props, refetch)
  const data = reply?.data ?? {}

  const play = async (slot: DailyChallengeItem, status: SlotStatus) => {
    if (status !== SlotStatus.PLAYABLE) return
    if (slot.type === 'check-in') await checkIn(navigation, slot)
    else if (slot.type === 'game') await openGame(navigation, slot, goBackTo)
    else navigation.navigate('DailyChallengeDetailRef', { ...slot, fromScreen: goBackTo, gameMode: 'challenge' })
  }

  return (
    <BaseTemplate
      navigation={navigation}
      headerOptions={hideHeader ? null : { title: 'Daily Challenge', back: true }}
      disableBottomSAV={disableBottomSAV}
      scrolling
      darkWhite
    >
      {isPending ? null : error && !reply ? (
        <LoadFailed error={error} onRetry={refetch} />
      ) : (
        <>
          <View style={styles.heading}>
            <Text bold black size16 role="heading" style={appStyles.flex1}>
              Progres Poin
            </Text>
            <Text size12>Ingatkan harian</Text>
            <ToggleSwitch isActive={isReminded(data)} accessibilityLabel="Ingatkan harian" onPress={toggleReminder} />
          </View>
          <Progress data={data} />
          <Text bold black size16 role="heading" style={styles.title}>
            Tantangan
          </Text>
          <Timeline_v2 data={boardOf(data)} hasPlayed={Boolean(data.hasPlayed)} action={play} />
        </>
      )}
    </BaseTemplate>
  )
}

function Progress({ data }: { data: DailyChallengeData }) {
  const { step = 0 } = data
  const percent = progressOf(data)
  return (
    <View style={styles.card}>
      <PercentageCircle
        percent={percent}
        radius={38}
        borderWidth={7}
        color={main}
        shadowColor={newSoftGray}
        bgColor={white}
      >
        <Text bold black size16>
          {`${percent}%`}
        </Text>
      </PercentageCircle>
      <View style={styles.texts}>
        <Text size12>Progress Daily Challenge</Text>
        <Text bold black size14>
          {`${step} dari ${CYCLE} tantangan selesai`}
        </Text>
        <Text size12>
          {step < CYCLE
            ? 'Ayo selesaikan Daily Challenge untuk mendapatkan poin!'
            : 'Selamat! Anda telah menyelesaikan semua tantangan!'}
        </Text>
      </View>
    </View>
  )
}

/** A result page has led back here: the board is asked for anew, and the points are told once. */
function useReward({ navigation, route, refresh }: DailyChallengeLandingProps, refetch: () => Promise<unknown>) {
  const arrive = useEffectEvent(async () => {
    const given = route.params ?? {}
    if (!given.refresh && !refresh) return
    navigation.setParams({ refresh: false, showReward: undefined, point: undefined })
    await refetch()
    if (given.showReward && given.point) showPoints(given.point)
  })
  useFocusEffect(useCallback(() => void arrive(), []))
}

const showPoints = (point: number) =>
  showModal({
    title: 'Selamat',
    text: 'Kamu mendapatkan',
    iconName: 'iconKirava',
    resizeMode: 'contain',
    buttonText: 'Selesai',
    onButtonPress: hideModal,
    adContent: (
      <View style={styles.points}>
        <Text bold main style={styles.amount}>
          {formatPrice(point, '', '0')}
        </Text>
        <Text semibold size14>
          Poin
        </Text>
      </View>
    ),
  })

async function checkIn(navigation: ScreenProps['navigation'], { challenge_id }: DailyChallengeItem) {
  try {
    const { point, share } = await completeSlot({ daily_id: '', challenge_id })
    navigation.navigate('DailyChallengeSuccess', { point, showReward: Boolean(point), type: 'check-in', share })
  } catch (error) {
    defaultError(error)
  }
}

const openGame = blocking(
  async (navigation: ScreenProps['navigation'], { daily_id, challenge_id }: DailyChallengeItem, backTo: string) => {
    try {
      const gameUrl = await FETCH.gameUrl({ requestName: 'gameUrl' }, {})
      const challengeDetail = { daily_id, challenge_id }
      navigation.navigate('ExternalWebView', { gameUrl, gameMode: 'daily', challengeDetail, backTo })
    } catch (error) {
      defaultError(error)
    }
  },
)

const { gutter, rounded } = appMetrics
const { main, newSoftGray, white } = appColors.collection

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: gutter.small, padding: gutter.base },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gutter.base,
    marginHorizontal: gutter.base,
    padding: gutter.base,
    borderRadius: rounded.large,
    backgroundColor: white,
    ...appStyles.boxShadowSoft,
  },
  texts: { flex: 1, gap: 2 },
  title: { marginTop: gutter.large, marginHorizontal: gutter.base },
  points: { alignItems: 'center', marginTop: gutter.small },
  amount: { fontSize: 36 },
})
