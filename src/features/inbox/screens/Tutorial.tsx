import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { TutorialTopic } from '@/data/records/inbox'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { CardEmpty } from '@/ui/fallbacks/CardEmpty'
import { LoadFailed } from '@/ui/fallbacks/LoadFailed'
import { Text } from '@/ui/kit/Text'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { useTopicQuery, useTopicsQuery } from '../api/texts'
import { Steps } from '../components/Steps'

/** How the app is used, topic by topic. */
export function Tutorial() {
  const topics = useTopicsQuery()
  const [selectedId, setSelectedId] = useState<TutorialTopic['id']>()
  const activeTopic = topics.data?.find(({ id }) => id === selectedId) ?? topics.data?.[0]
  const content = useTopicQuery(activeTopic?.id)
  const failed = [topics, content].find(({ isFetching, data, error }) => !isFetching && !data && error)

  const selectTopic = ({ id }: TutorialTopic) => {
    if (id === activeTopic?.id) content.refetch()
    else setSelectedId(id)
  }

  return (
    <BaseTemplate scrolling headerOptions={{ title: 'Tutorial', back: true, customBG: true, headerType: 'base' }}>
      {topics.data?.length ? <Topics topics={topics.data} active={activeTopic} onSelect={selectTopic} /> : null}
      {activeTopic && content.data ? (
        <>
          <View style={styles.ribbon}>
            <Text bold size14 white center role="heading" aria-level={2}>
              {activeTopic.name?.toUpperCase()}
            </Text>
          </View>
          <Text semibold size12 black center style={appStyles.margin}>
            {activeTopic.description}
          </Text>
          <Steps {...content.data} />
        </>
      ) : failed ? (
        <LoadFailed error={failed.error} onRetry={failed.refetch} />
      ) : topics.data?.length === 0 ? (
        <CardEmpty imageName="emptyServices" text="Data tutorial belum tersedia" />
      ) : null}
    </BaseTemplate>
  )
}

interface TopicsProps {
  topics: TutorialTopic[]
  active?: TutorialTopic
  onSelect: (topic: TutorialTopic) => void
}

const Topics = ({ topics, active, onSelect }: TopicsProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.row}
    contentContainerStyle={styles.topics}
  >
    {topics.map((topic) => {
      const isActive = topic.id === active?.id
      return (
        <BaseTouch
          key={topic.id}
          role="radio"
          aria-checked={isActive}
          onPress={() => onSelect(topic)}
          style={styles.topic}
        >
          <View style={[styles.disc, isActive && styles.activeDisc]}>
            <Img
              uri={topic.image}
              tintColor={isActive ? collection.white : collection.main}
              resizeMode="contain"
              style={styles.icon}
            />
          </View>
          <Text medium size10 center black={isActive} numberOfLines={2} ellipsizeMode="tail">
            {topic.name}
          </Text>
        </BaseTouch>
      )
    })}
  </ScrollView>
)

const { collection } = appColors
const { gutter } = appMetrics

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  topics: { gap: gutter.small, paddingVertical: gutter.large, paddingHorizontal: gutter.base },
  topic: { width: 60, alignItems: 'center', gap: gutter.small },
  disc: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
    backgroundColor: collection.darkWhite,
  },
  activeDisc: { backgroundColor: collection.main },
  icon: { width: 30, height: 30 },
  ribbon: { paddingVertical: 10, paddingHorizontal: gutter.base, backgroundColor: collection.orange_v2 },
})
