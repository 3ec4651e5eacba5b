import { getVoucherCategoryExcept } from './voucher'

test("the voucher categories leave out the partner's shop", () => {
  const categories = [
    { id: 8, type: 'tada' },
    { id: 2, type: 'voucher' },
  ]
  expect(getVoucherCategoryExcept(categories)).toEqual([
    { id: 0, category: 'Terbaru', index: 0 },
    { id: 2, type: 'voucher', index: 1 },
  ])
})
