import { StyleSheet, View } from 'react-native'
import type { TriviaChoice, TriviaQuestion } from '@/data/records/games/game'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface QuestionCardProps {
  heading: string
  question: TriviaQuestion
  /** The id of the choice that was tapped. */
  chosenId?: number
  onChoose: (choice: TriviaChoice) => void
}

/** One question with its picture, and its choices. A tap on a choice answers at once. */
export function QuestionCard({ heading, question, chosenId, onChoose }: QuestionCardProps) {
  const { question: text, banner, answer = [] } = question
  const type = answer[0]?.answer_type?.toUpperCase()
  return (
    <View style={appStyles.page}>
      <View style={styles.heading}>
        <Text bold black size18 role="heading">
          {heading}
        </Text>
        <View style={styles.underline} />
      </View>
      {text || banner ? (
        <View style={styles.card}>
          {text ? (
            <Text bold black size16>
              {text}
            </Text>
          ) : null}
          {banner ? <Img uri={banner} alt="" resizeMode="cover" style={styles.banner} /> : null}
        </View>
      ) : null}
      <View role="radiogroup" accessibilityLabel={text} style={styles.grid}>
        {answer.map((choice) => (
          <Choice
            key={choice.id}
            choice={choice}
            type={type}
            isChosen={choice.id === chosenId}
            onPress={() => onChoose(choice)}
          />
        ))}
      </View>
    </View>
  )
}

interface ChoiceProps {
  choice: TriviaChoice
  type?: string
  isChosen: boolean
  onPress: () => void
}

const Choice = ({ choice, type, isChosen, onPress }: ChoiceProps) => (
  <BaseTouch
    role="radio"
    aria-checked={isChosen}
    accessibilityLabel={choice.text || 'Pilihan bergambar'}
    onPress={onPress}
    style={[styles.choice, isChosen && styles.chosen]}
  >
    {type === 'TEXT' ? null : (
      <Img
        {...(choice.image ? { uri: choice.image } : { name: 'iconDefaultSparepart' })}
        alt=""
        resizeMode="contain"
        style={styles.picture}
      />
    )}
    {type === 'IMAGE' ? null : (
      <Text semibold center size14 black={!isChosen} white={isChosen}>
        {choice.text || ' - '}
      </Text>
    )}
  </BaseTouch>
)

const { gutter, rounded, screenWidth } = appMetrics
const { main } = appColors.collection
const BANNER_RATIO = 167 / 296

const styles = StyleSheet.create({
  heading: { alignSelf: 'flex-start', gap: gutter.extraSmall },
  underline: { width: 48, height: 4, borderRadius: 2, backgroundColor: main },
  card: {
    ...appStyles.card,
    gap: gutter.base,
    padding: gutter.base,
  },
  banner: { width: '100%', height: BANNER_RATIO * (screenWidth - 3 * gutter.large), borderRadius: rounded.base },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  choice: {
    ...appStyles.card,
    flexBasis: '40%',
    flexGrow: 1,
    minHeight: 72,
    alignItems: 'center',
    justifyContent: 'center',
    gap: gutter.small,
    padding: 12,
  },
  chosen: { backgroundColor: main },
  picture: { width: 96, height: 96, borderRadius: rounded.base },
})
