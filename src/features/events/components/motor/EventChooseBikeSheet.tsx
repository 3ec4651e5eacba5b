import { type Ref, useImperativeHandle, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePull } from '@/data/hooks/usePull'
import type { EventTestRideMotorcycle } from '@/data/records/event'
import { Analytics } from '@/device/analytics'
import { consoleWarn } from '@/device/log'
import { CardWideSkeleton } from '@/ui/CardWideSkeleton'
import { FormSheet, type FormSheetHandle, useContentSnap } from '@/ui/FormSheet'
import { Button } from '@/ui/kit/Button'
import { LoadFailed } from '@/ui/LoadFailed'
import { appMetrics } from '@/ui/theme'
import { motorPicture } from '../../rules/event'
import { useRidingTestMotorcycle } from '../../useRidingTestMotorcycle'
import { SelectMotorItem } from './MotorItem'

export interface EventChooseBikeHandle {
  open: () => void
  close: () => void
}

interface EventChooseBikeSheetProps {
  ref?: Ref<EventChooseBikeHandle>
  motorCodeList?: (number | string)[]
  onSubmit?: (motorcycles: EventTestRideMotorcycle[]) => void
}

function reportChoice({ product_color: color, ...motor }: EventTestRideMotorcycle) {
  if (!color || Array.isArray(color)) return consoleWarn('err_ConfirmSelectMotorEventTestRide', 'no single colour')
  const { vtk_sku, type: name, city_id, id, md_sku_id, otr_price, product_variant_id, regional_id, variant_id } = motor
  const ids = { city_id, id, md_sku_id, otr_price, product_variant_id, regional_id, variant_id }
  const texts = Object.fromEntries(Object.entries(ids).map(([key, value]) => [key, String(value ?? '')]))
  Analytics.logEvent('ConfirmSelectMotorEventTestRide', {
    vtk_sku,
    ...texts,
    product_color: String(color.color_id ?? ''),
    name,
  })
}

/** The motorcycles that can be tried at an event, to choose any number of. */
export function EventChooseBikeSheet({ ref, motorCodeList = [], onSubmit }: EventChooseBikeSheetProps) {
  const sheet = useRef<FormSheetHandle>(null)
  const close = () => sheet.current?.close()
  useImperativeHandle(ref, () => ({ open: () => sheet.current?.expand(), close }))
  const { datas, selected, selectedData, loading, error, getData, select } = useRidingTestMotorcycle({
    filters: motorCodeList,
  })
  const pull = usePull(getData)
  const snap = useContentSnap({ margin: 100, cap: 0.8 })

  const submit = () => {
    const [first] = selectedData
    if (first) reportChoice(first)
    onSubmit?.(selectedData)
    close()
  }
  return (
    <FormSheet
      ref={sheet}
      scrolling
      snapPoints={snap.snapPoints}
      refreshControl={pull}
      header={{ title: 'Pilih Motor', closeButton: true, onClose: close, border: true }}
    >
      <View onLayout={snap.onLayout} style={styles.content}>
        {loading ? <CardWideSkeleton height={96} radius={appMetrics.rounded.large} /> : null}
        {error && !datas.length ? <LoadFailed error={error} onRetry={getData} /> : null}
        {datas.map((motor) => (
          <SelectMotorItem
            key={`item-${motor.id}`}
            checkbox
            checked={selected.includes(String(motor.id))}
            name={motor.main_dealer_type}
            image={motorPicture(motor)}
            onPress={() => {
              Analytics.logEvent('SelectMotorEventTestRide', { ...motor })
              select(String(motor.id))
            }}
          />
        ))}
        <Button full text="Pilih" disabled={!selectedData.length} onPress={submit} />
      </View>
    </FormSheet>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({ content: { gap: 12, padding: gutter.base } })
