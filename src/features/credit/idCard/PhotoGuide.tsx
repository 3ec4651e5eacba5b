import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/ui/buttons/Button'
import { Modal } from '@/ui/kit/Modal'
import { useInsets } from '@/ui/kit/SafeArea'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface Props {
  visible: boolean
  onClose: () => void
  onContinue: () => void
}

/** How to photograph the ID card, before the camera opens. */
export function PhotoGuide({ visible, onClose, onContinue }: Props) {
  const { bottom } = useInsets()
  return (
    <Modal transparent animationType="fade" visible={visible} onRequestClose={onClose}>
      <View style={styles.window}>
        <View style={[styles.sheet, { paddingBottom: gutter.large + bottom }]} aria-label="Petunjuk Ambil Foto KTP">
          <Text bold size18 black role="heading">
            Petunjuk Ambil Foto KTP
          </Text>
          <Img name="nikPreview" resizeMode="contain" style={styles.picture} />
          <Rule>
            <Text size14 style={appStyles.flex1}>
              Pastikan <Text bold>KTP asli</Text> dan <Text bold>bukan hasil pindaian, unggahan</Text>, atau{' '}
              <Text bold>fotokopi.</Text>
            </Text>
          </Rule>
          <Rule>
            <Text size14 style={appStyles.flex1}>
              Posisikan KTP tepat di dalam bingkai, <Text bold>tidak terpotong</Text>, serta data dan foto{' '}
              <Text bold>terlihat jelas.</Text>
            </Text>
          </Rule>
          <Button full text="Lanjut Ambil Foto" onPress={onContinue} style={styles.button} />
        </View>
      </View>
    </Modal>
  )
}

const Rule = ({ children }: { children: ReactNode }) => (
  <View style={styles.rule}>
    <View style={styles.dot} />
    {children}
  </View>
)

const { gutter, rounded } = appMetrics
const { softblack, white } = appColors.collection

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  sheet: {
    gap: gutter.base,
    padding: gutter.large,
    borderTopLeftRadius: rounded.extraLarge,
    borderTopRightRadius: rounded.extraLarge,
    backgroundColor: white,
    boxShadow: '0 -4px 16px rgba(0, 0, 0, 0.08)',
  },
  picture: { alignSelf: 'center', width: 310, height: 218, maxWidth: '100%' },
  rule: { flexDirection: 'row', gap: gutter.small },
  dot: { width: 4, height: 4, marginTop: 9, borderRadius: 2, backgroundColor: softblack },
  button: { marginTop: gutter.small },
})
