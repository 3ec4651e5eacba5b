import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { convertToAngka } from '@/helpers/numbers'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Input } from '@/ui/fields/Input'
import { maskMoney } from '@/ui/fields/moneyMask'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

export type ProductFilters = {
  /** 0 means no limit. */
  minPrice: number
  maxPrice: number
  sortPrice: 'low' | 'high' | ''
  viewBy: 'promoOnly' | ''
}

interface ProductFilterFieldsProps {
  filters: ProductFilters
  onChange: (changes: Partial<ProductFilters>) => void
}

const SORTS = [
  { type: 'low', label: 'Harga Terendah' },
  { type: 'high', label: 'Harga Tertinggi' },
] as const

/** The filter and sort options of a product list. */
export function ProductFilterFields({ filters, onChange }: ProductFilterFieldsProps) {
  const { minPrice, maxPrice, sortPrice, viewBy } = filters
  return (
    <View style={styles.sections}>
      <Section title="Harga">
        <View style={styles.prices}>
          <Price label="Terendah" value={minPrice} onChange={(price) => onChange({ minPrice: price })} />
          <Text>-</Text>
          <Price label="Tertinggi" value={maxPrice} onChange={(price) => onChange({ maxPrice: price })} />
        </View>
      </Section>
      <Section title="Urutkan Berdasarkan">
        <View style={styles.chips}>
          {SORTS.map(({ type, label }) => (
            <Choice
              key={type}
              label={label}
              isChosen={sortPrice === type}
              onPress={() => onChange({ sortPrice: sortPrice === type ? '' : type })}
            />
          ))}
        </View>
      </Section>
      <Section title="Tampilkan">
        <View style={styles.chips}>
          <Choice
            label="Promo"
            isChosen={viewBy === 'promoOnly'}
            onPress={() => onChange({ viewBy: viewBy === 'promoOnly' ? '' : 'promoOnly' })}
          />
        </View>
      </Section>
    </View>
  )
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text bold size14 main role="heading">
      {title}
    </Text>
    {children}
  </View>
)

const wholeAmount = (amount: string) => Math.trunc(convertToAngka(amount))

interface PriceProps {
  label: string
  value: number
  onChange: (price: number) => void
}

function Price({ label, value, onChange }: PriceProps) {
  const [typed, setTyped] = useState('')
  const enter = (text: string) => {
    setTyped(maskMoney(text))
    onChange(wholeAmount(maskMoney(text)))
  }
  const formattedValue = value ? maskMoney(String(value)) : ''
  return (
    <Input
      label={label}
      placeholder="Rp 0"
      value={wholeAmount(typed) === value ? typed : formattedValue}
      onChangeText={enter}
      maxLength={16}
      keyboardType="numeric"
      compact
      inputContainerStyle={appStyles.flex1}
    />
  )
}

interface ChoiceProps {
  label: string
  isChosen: boolean
  onPress: () => void
}

const Choice = ({ label, isChosen, onPress }: ChoiceProps) => (
  <BaseTouch
    role="checkbox"
    aria-checked={isChosen}
    onPress={onPress}
    hitSlop={4}
    style={[styles.chip, isChosen && styles.chosen]}
  >
    <Text size13 semibold={isChosen} white={isChosen}>
      {label}
    </Text>
  </BaseTouch>
)

const { gutter } = appMetrics
const { main, softGray, white } = appColors.collection

const styles = StyleSheet.create({
  sections: { gap: gutter.large },
  section: { gap: 12 },
  prices: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: gutter.small },
  chip: {
    justifyContent: 'center',
    minHeight: 40,
    paddingHorizontal: gutter.base,
    borderWidth: 1,
    borderColor: softGray,
    borderRadius: 20,
    backgroundColor: white,
  },
  chosen: { borderColor: main, backgroundColor: main },
})
