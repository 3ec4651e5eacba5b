import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { findIcon } from '@/ui/icons'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appMetrics } from '@/ui/theme'

export interface ShareChannel {
  id: string
  label: string
  icon: string
  onPress: () => void
}

/** A grid of the apps and other ways to share something. */
export const ShareChannels = ({ channels, columns }: { channels: ShareChannel[]; columns: number }) => (
  <View style={styles.grid}>
    {channels.map(({ id, label, icon, onPress }) => (
      <BaseTouch key={id} onPress={onPress} style={[styles.cell, { width: `${100 / columns}%` }]}>
        {findIcon(icon) ? (
          <View style={[styles.icon, styles.centred]}>
            <SvgIcon name={icon} />
          </View>
        ) : (
          <Img name={icon} style={styles.icon} />
        )}
        <Text medium size10 black center>
          {label}
        </Text>
      </BaseTouch>
    ))}
  </View>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  grid: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap', rowGap: gutter.base },
  cell: { alignItems: 'center', gap: gutter.small, paddingHorizontal: gutter.extraSmall },
  icon: { width: 40, height: 40 },
  centred: { alignItems: 'center', justifyContent: 'center' },
})
