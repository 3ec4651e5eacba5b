import { StyleSheet, View } from 'react-native'
import { RootNavigation } from '@/data/navigation/root'
import { setMotorCatalog } from '@/data/purchase/motorCatalog'
import type { PurchaseMethodOption } from '@/data/records/catalogue'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { InputTouch } from '@/ui/fields/InputTouch'
import { RadioRows } from '@/ui/fields/RadioRows'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { OrderSection } from '@/ui/ordering/OrderSection'
import type { Order } from './useOrder'

/** Cash or credit. The terms of a credit come from the simulation. */
export function PurchaseMethod({ methods, method, isJorf, catalog }: Order) {
  const handleChangePayment = (id: number) =>
    void setMotorCatalog({ paymentMethodSelected: methods.find((known) => known.id === id) })
  return (
    <OrderSection title="Metode Pembelian">
      <RadioRows
        label="Metode Pembelian"
        selected={method?.id}
        onSelect={handleChangePayment}
        rows={methods.map(({ id, value, label, extraButton }) => ({
          value: id,
          label,
          disabled: isJorf && value === 'TUNAI',
          extra: method?.id === id && extraButton ? <ExtraButton {...extraButton} /> : null,
        }))}
      />
      {method?.value === 'KREDIT' ? (
        <View>
          <InputTouch
            label="DP Awal"
            placeholder="Nominal Awal DP"
            value={catalog.dpSelected?.name}
            onPress={openSimulation}
          />
          <InputTouch
            label="Masa Tenor"
            placeholder="Panjang Masa Tenor"
            value={catalog.tenorSelected?.name}
            onPress={openSimulation}
          />
        </View>
      ) : null}
    </OrderSection>
  )
}

const openSimulation = () => RootNavigation.navigate('CreditSimulationLanding')

const ExtraButton = ({ label, navigate }: NonNullable<PurchaseMethodOption['extraButton']>) => (
  <BaseTouch accessibilityLabel={label} onPress={() => RootNavigation.navigate<string>(navigate)} style={styles.extra}>
    <Text semibold size12 main>
      {label}
    </Text>
    <SvgIcon name="iconRightArrow" />
  </BaseTouch>
)

const styles = StyleSheet.create({
  extra: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
})
