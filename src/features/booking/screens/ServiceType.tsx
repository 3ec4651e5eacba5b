import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { formatPrice } from '@/helpers/numbers'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { LineHorizontal } from '@/ui/layout/LineHorizontal'
import { Title } from '@/ui/layout/Title'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { FooterPrice } from '@/ui/paying/FooterPrice'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import type { ServiceTypeParams } from '../params'

interface Choice {
  id: number
  title: string
  service_price: number
  service_list: { id: number; name: string; price: number }[]
}

const LABOUR = { id: 1, name: 'Jasa Servis', price: 40_000 }

const TYPES: Choice[] = [
  {
    id: 1,
    title: 'Ganti Oli Mesin',
    service_price: 80_000,
    service_list: [LABOUR, { id: 2, name: 'SP-3001 / VTK Oil Matic 0,8 L', price: 40_000 }],
  },
  { id: 2, title: 'Tune Up', service_price: 40_000, service_list: [] },
  {
    id: 3,
    title: 'Servis Kasa Oli Mesin',
    service_price: 80_000,
    service_list: [LABOUR, { id: 2, name: 'SP-3008 / Saringan Oli Mesin', price: 40_000 }],
  },
]

/** A sample of services with their prices. */
export function ServiceType({ navigation, route }: ScreenProps<ServiceTypeParams>) {
  const [selectedServiceType, setSelected] = useState<number[]>([])
  const isSelected = (id: number) => selectedServiceType.includes(id)
  const estimatePrice = TYPES.reduce((sum, { id, service_price }) => sum + (isSelected(id) ? service_price : 0), 0)

  const onSelectServiceType = (id: number) =>
    setSelected(isSelected(id) ? selectedServiceType.filter((other) => other !== id) : [...selectedServiceType, id])
  const onPressSubmit = () => {
    route.params?.handleNext?.()
    navigation.goBack()
  }

  return (
    <BaseTemplate
      headerOptions={{ title: 'Pesan Servis', back: true }}
      scrolling
      darkWhite
      contentStyle={appStyles.page}
      footer={
        <FooterPrice
          title="* Estimasi Harga"
          value={formatPrice(estimatePrice, { empty: 'Rp. 0' })}
          enabledButtonText="OK"
          disabledButtonText="OK"
          isButtonDisable={!selectedServiceType.length}
          onButtonPress={onPressSubmit}
        />
      }
    >
      <Title text="Servis Reguler" disableGutterTop disableGutterBottom />
      {TYPES.map(({ id, title, service_price, service_list }) => (
        <BaseTouch
          key={id}
          role="checkbox"
          aria-checked={isSelected(id)}
          onPress={() => onSelectServiceType(id)}
          style={styles.card}
        >
          <View style={styles.row}>
            <SvgIcon name={isSelected(id) ? 'iconActive' : 'iconInactive'} />
            <Text bold size14 black style={appStyles.flex1}>
              {title}
            </Text>
            <Text bold size14 black>
              {formatPrice(service_price)}
            </Text>
          </View>
          {service_list.length ? <LineHorizontal style={styles.line} /> : null}
          {service_list.map((line) => (
            <View key={line.id} style={styles.row}>
              <Text size13 style={appStyles.flex1}>{`- ${line.name}`}</Text>
              <Text size13>{formatPrice(line.price)}</Text>
            </View>
          ))}
        </BaseTouch>
      ))}
    </BaseTemplate>
  )
}

const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  card: {
    ...appStyles.boxShadow,
    gap: gutter.small,
    padding: gutter.base,
    borderRadius: rounded.large,
    backgroundColor: appColors.collection.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { marginVertical: 4 },
})
