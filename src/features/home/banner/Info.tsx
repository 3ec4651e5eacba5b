import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { FormSheet, useFormSheet } from '@/ui/sheets/FormSheet'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface InfoProps {
  headline?: string
  /** A button stands below. */
  hasCta?: boolean
  children?: ReactNode
}

const FIRST_ROOM = 16
const CTA_ROOM = 74

/** The programme in words, a press away. */
export function Info({ headline, hasCta = false, children }: InfoProps) {
  const { visible, open, close } = useFormSheet()
  return (
    <>
      <View style={[styles.place, { bottom: hasCta ? FIRST_ROOM + CTA_ROOM : FIRST_ROOM }]}>
        <BaseTouch onPress={open} style={styles.pill}>
          <SvgIcon name="infoYellow" size={18} color={appColors.collection.white} />
          <Text bold white size13>
            Info Program
          </Text>
        </BaseTouch>
      </View>
      <FormSheet
        visible={visible}
        onClose={close}
        snapPoints={['40%', '75%']}
        enablePanDownToClose
        scrolling
        accessibilityLabel="Info Program"
      >
        <View style={styles.text}>
          <Text bold size16 black role="heading" aria-level={2}>
            {headline}
          </Text>
          {children}
        </View>
      </FormSheet>
    </>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
  pill: {
    ...appStyles.boxShadow,
    flexDirection: 'row',
    alignItems: 'center',
    gap: appMetrics.gutter.small,
    minHeight: 44,
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: appColors.collection.main,
  },
  text: { gap: 12, padding: appMetrics.gutter.base },
})
