import { StyleSheet } from 'react-native'
import { FloatingPill } from '@/ui/floating/FloatingPill'
import { useInsets } from '@/ui/kit/SafeArea'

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
    <FloatingPill
      light
      text={text}
      bottom={BOTTOM_MARGIN + bottom}
      disabled={disabled}
      onPress={onReadAll}
      style={styles.button}
    />
  )
}

const BOTTOM_MARGIN = 20

const styles = StyleSheet.create({ button: { width: 200 } })
