import { View } from 'react-native'
import { InputTouch, type InputTouchProps } from '@/ui/fields/InputTouch'
import { RadioRows, type RadioRowsProps } from '@/ui/fields/RadioRows'
import { OrderSection } from '@/ui/ordering/OrderSection'

const TITLE = 'Metode Pembelian'

interface Props<Value> extends Omit<RadioRowsProps<Value>, 'label'> {
  /** Down payment and tenor, once a credit is chosen. */
  terms?: (InputTouchProps & { label: string })[]
}

/** How a motorcycle is bought: cash, or credit on certain terms. */
export const PurchaseMethodSection = <Value extends string | number>({ terms, ...methods }: Props<Value>) => (
  <OrderSection title={TITLE}>
    <RadioRows label={TITLE} {...methods} />
    {terms ? (
      <View>
        {terms.map((term) => (
          <InputTouch key={term.label} {...term} />
        ))}
      </View>
    ) : null}
  </OrderSection>
)
