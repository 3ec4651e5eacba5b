import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { alert } from '@/data/popups'
import { afterModal, hideModal, showModal } from '@/data/queue'
import type { Failure } from '@/data/records/reply'
import { canOpenAddress, openAddress } from '@/device/links'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/telemetry'
import { Spinner } from '@/ui/kit/Spinner'
import { Text } from '@/ui/kit/Text'
import { FormTemplate } from '@/ui/templates/FormTemplate'
import { appMetrics } from '@/ui/theme'
import { postSaveEmergency, useReasonsQuery } from '../api'
import { ReasonList } from '../components/ReasonList'
import { ReasonText } from '../components/ReasonText'
import type { EmergencyReasonParams } from '../params'
import { OTHER_REASON } from '../rules'

async function handleOpenCall(number: string) {
  const address = `tel://${number}`
  if (!(await canOpenAddress(address))) return alert('Terjadi kesalahan', 'Nomor telepon tidak tersedia')
  void appInsights.userOpenScreen(ANALYTICS_SCREEN_NAME.emergencyCall, { phone_id: number })
  await openAddress(address).catch(() => alert('Terjadi kesalahan', 'Nomor telepon tidak tersedia'))
}

/** What is wrong, told before the call. */
export function EmergencyReason({ navigation, route }: ScreenProps<EmergencyReasonParams | undefined>) {
  const { params } = route
  const { data: reasons, error } = useReasonsQuery()
  const [selectedEmergencyItemId, setSelected] = useState<number>()
  const [otherReason, setOtherReason] = useState('')
  const isOther = selectedEmergencyItemId === OTHER_REASON

  const leave = useEffectEvent(() => {
    if (params) alert('Terjadi kesalahan, silahkan ulangi kembali')
    navigation.goBack()
  })
  const isLost = !params || Boolean(error && !reasons)
  useEffect(() => {
    if (isLost) leave()
  }, [isLost])

  const thank = (number: string) => {
    const close = (then?: () => void) => () => {
      hideModal()
      afterModal(() => {
        navigation.goBack()
        then?.()
      })
    }
    showModal({
      title: 'Terima Kasih Atas Informasinya',
      text: 'Kami sudah menerima keadaan darurat kamu. Silahkan melanjutkan dengan menekan tombol “Hubungi”',
      iconName: 'imgEmergencyCall',
      buttonNo: 'Lewati',
      buttonYes: 'Hubungi',
      onButtonPressNo: close(),
      onButtonPressYes: close(() => void handleOpenCall(number)),
    })
  }

  const send = async () => {
    if (!params || selectedEmergencyItemId === undefined) return
    try {
      await postSaveEmergency({
        emergency_call_id: params.call_id,
        emergency_service_item_id: selectedEmergencyItemId,
        emergency_service_item_notes: isOther ? otherReason : null,
        latitude: params.location.lat,
        longitude: params.location.lng,
      })
      thank(params.phone_number)
    } catch (failure) {
      alert((failure as Failure | null)?.msg || 'Kesalahan Terjadi, mohon ulangi kembali')
    }
  }

  return (
    <FormTemplate
      navigation={navigation}
      headerOptions={{ title: 'Telepon Darurat', back: true }}
      footerOptions={{
        position: 'fixed',
        button: [{ text: 'LANJUT', full: true, disabled: selectedEmergencyItemId === undefined, onPress: send }],
      }}
    >
      {reasons ? (
        <View style={styles.page}>
          <Text bold size16 black role="heading" style={styles.title}>
            Apa kendala yang kamu alami saat ini?
          </Text>
          <ReasonList
            single
            reasons={reasons.map(({ id, item_name }) => ({ id, title: item_name }))}
            chosen={selectedEmergencyItemId === undefined ? [] : [selectedEmergencyItemId]}
            onPress={setSelected}
          />
          {isOther ? (
            <View style={styles.other}>
              <Text size14 gray>
                Mohon jelaskan secara lebih detailnya
              </Text>
              <ReasonText
                label="Mohon jelaskan secara lebih detailnya"
                placeholder="Ceritakan kendalamu"
                value={otherReason}
                onChange={setOtherReason}
              />
            </View>
          ) : null}
        </View>
      ) : (
        <Spinner size="large" style={styles.spinner} />
      )}
    </FormTemplate>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  page: { padding: gutter.base },
  title: { marginVertical: gutter.small },
  other: { gap: gutter.base, marginTop: gutter.large },
  spinner: { marginTop: 32 },
})
