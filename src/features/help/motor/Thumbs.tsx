import { StyleSheet, View } from 'react-native'
import type { ArticleFeedback } from '@/data/records/help'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Img } from '@/ui/pictures/Img'
import { appColors } from '@/ui/theme'

type Kind = ArticleFeedback['feedback_type']

interface Props {
  active?: Kind
  onPress: (kind: Kind) => void
}

const THUMBS = [
  ['thumbs-up', 'thumb-up', 'Membantu'],
  ['thumbs-down', 'thumb-down', 'Tidak membantu'],
] as const

export const Thumbs = ({ active, onPress }: Props) => (
  <View style={styles.row}>
    {THUMBS.map(([kind, picture, label]) => (
      <BaseTouch
        key={kind}
        accessibilityLabel={label}
        aria-pressed={kind === active}
        onPress={() => onPress(kind)}
        style={styles.button}
      >
        <Img
          name={kind === active ? `${picture}-active` : picture}
          resizeMode="contain"
          style={[styles.picture, kind !== active && styles.idle]}
        />
      </BaseTouch>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 28, height: 28 },
  idle: { tintColor: appColors.collection.black },
})
