import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useState } from 'react'
import { ProductFilterFields, type ProductFilters } from './ProductFilterFields'

const onChange = jest.fn()

function Filter() {
  const [filters, setFilters] = useState<ProductFilters>({ minPrice: 0, maxPrice: 0, sortPrice: '', viewBy: '' })
  const change = (changes: Partial<ProductFilters>) => {
    onChange(changes)
    setFilters((current) => ({ ...current, ...changes }))
  }
  return <ProductFilterFields filters={filters} onChange={change} />
}

test('a price can be typed, corrected, deleted and pasted', async () => {
  render(<Filter />)
  const field = screen.getByLabelText('Terendah')
  const expectPrice = (text: string, minPrice: number) => {
    expect(field).toHaveValue(text)
    expect(onChange).toHaveBeenLastCalledWith({ minPrice })
  }
  await userEvent.type(field, '15000000')
  expectPrice('Rp 15.000.000', 15_000_000)
  await userEvent.type(field, '{Backspace}7', { initialSelectionStart: 5, initialSelectionEnd: 5 })
  expectPrice('Rp 17.000.000', 17_000_000)
  await userEvent.type(field, '{Backspace}')
  expectPrice('Rp 1.700.000', 1_700_000)
  await userEvent.clear(field)
  await userEvent.paste('Rp 20 500 000')
  expectPrice('Rp 20.500.000', 20_500_000)
  await userEvent.type(field, ',50')
  expectPrice('Rp 20.500.000,50', 20_500_000)
})
