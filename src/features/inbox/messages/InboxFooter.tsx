import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { useInsets } from '@/ui/kit/SafeArea'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface Props {
  unreadCount: number
  onReadAll: () => void
  disabled?: boolean
  text?: string
}

/** Marks all messages of the category as read; floats over their list while some are unread. */
export function InboxFooter({ unreadCount, onReadAll, disabled, text = 'Tandai sudah dibaca' }: Props) {
  const { bottom } = useInsets()
  if (!unreadCount) return null
  return (
    <View style={[styles.place, { bottom: 10 + bottom }]}>
      <BaseTouch disabled={disabled} activeOpacity={0.4} onPress={onReadAll} style={styles.button}>
        <Text bold size12 black center>
          {text}
        </Text>
      </BaseTouch>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
  button: {
    ...appStyles.boxShadow,
    width: 200,
    minHeight: 44,
    justifyContent: 'center',
    padding: appMetrics.gutter.small,
    borderRadius: 22,
    backgroundColor: appColors.collection.white,
  },
})
