import { getVoucherCategoryExcept } from './voucher'

test('the partner’s page is no category of vouchers', () => {
  const categories = [
    { id: 8, type: 'tada' },
    { id: 2, type: 'voucher' },
  ]
  expect(getVoucherCategoryExcept(categories)).toEqual([
    { id: 0, category: 'Terbaru', index: 0 },
    { id: 2, type: 'voucher', index: 1 },
  ])
})
