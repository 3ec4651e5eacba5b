import { View } from 'react-native'
import { RootNavigation } from '@/data/navigation/root'
import type { DpChoice, TenorChoice } from '@/data/records/catalogue'
import { dpChoices, hasPriceRange, tenorChoices, useSimulation } from '@/features/catalogue'
import { InputTouch } from '@/ui/fields/InputTouch'
import { RadioRows } from '@/ui/fields/RadioRows'
import { OrderSection } from '@/ui/ordering/OrderSection'
import { setRidingTest } from './ridingTest'
import type { Confirmation } from './useConfirmation'

type Props = Pick<Confirmation, 'form' | 'set' | 'ride' | 'isJorf'>

/** Cash or credit, and the terms of the credit. */
export function PaymentChoice({ form, set, ride, isJorf }: Props) {
  const { choose } = useSimulation()
  const { motor } = ride
  // A model that is still to come has no price to lend money for.
  const hasCredit = Boolean(motor) && !hasPriceRange(motor ?? {})
  const options = [
    { value: 'cash', label: 'Tunai', disabled: isJorf },
    ...(hasCredit ? [{ value: 'credit', label: 'Kredit', disabled: false } as const] : []),
  ] as const

  const openChoices = <Item extends object>(
    titleHeader: string,
    items: Item[],
    selected: { id: number } | null | undefined,
    handleSelect: (item: Item) => void,
  ) => {
    if (!items.length) return
    RootNavigation.navigate('SelectList', {
      hideSearch: true,
      titleHeader,
      items,
      selectedkey: 'id',
      selectedItem: selected?.id,
      handleSelect,
    })
  }
  const handleDp = () =>
    openChoices('Dp Awal', dpChoices(motor), ride.dp, async (dp: DpChoice) => {
      await setRidingTest({ dp })
      await choose({ dpSelected: dp })
    })
  const handleTenor = () =>
    openChoices('Masa Tenor', tenorChoices(motor), ride.tenor, async (tenor: TenorChoice) => {
      await setRidingTest({ tenor })
      await choose({ tenorSelected: tenor })
    })

  return (
    <OrderSection title="Metode Pembelian">
      <RadioRows
        label="Metode Pembelian"
        rows={options}
        selected={form.paymentSelected}
        onSelect={(paymentSelected) => set({ paymentSelected })}
      />
      {form.paymentSelected === 'credit' ? (
        <View>
          <InputTouch
            label="Dp Awal"
            placeholder="Pilih DP Awal"
            iconName="iconBottomArrow"
            value={ride.dp?.name}
            onPress={handleDp}
          />
          <InputTouch
            label="Masa Tenor"
            placeholder="Pilih Masa Tenor"
            iconName="iconBottomArrow"
            value={ride.tenor?.name}
            onPress={handleTenor}
          />
        </View>
      ) : null}
    </OrderSection>
  )
}
