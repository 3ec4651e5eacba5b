import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { BaseTouch } from '@/ui/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { SvgIcon } from '@/ui/SvgIcon'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface Props {
  header?: ReactNode
  body?: ReactNode
  arrow?: unknown
  style?: StyleProp<ViewStyle>
  onPress?: () => unknown
}

/** A fact under its heading. Only with `onPress` it can be touched. */
export function CardInfo({ header, body, arrow, style, onPress }: Props) {
  const content = (
    <>
      <View style={styles.head}>
        <Text semibold size14 black style={styles.header}>
          {header}
        </Text>
        {arrow ? <SvgIcon name="iconRightArrow" /> : null}
      </View>
      <Text medium size12 gray style={styles.body}>
        {body}
      </Text>
    </>
  )
  return typeof onPress === 'function' ? (
    <BaseTouch onPress={onPress} style={[styles.box, style]}>
      {content}
    </BaseTouch>
  ) : (
    <View style={[styles.box, style]}>{content}</View>
  )
}

const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  box: {
    marginTop: gutter.base,
    borderRadius: rounded.large,
    backgroundColor: appColors.collection.white,
    ...appStyles.boxShadowSoft,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gutter.small,
    marginHorizontal: gutter.base,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: appColors.collection.softGray,
  },
  header: { flex: 1 },
  body: { padding: gutter.base, paddingTop: 12 },
})
