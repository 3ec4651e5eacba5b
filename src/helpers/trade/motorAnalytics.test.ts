import { motorDataAnalytics, motorDataFA } from './motorAnalytics'

it('converts a motorcycle to texts for analytics', () => {
  expect(motorDataFA({ price: 21000000, is_riding_test: 0, is_new_product: '1' })).toEqual({
    price: '21000000',
    is_riding_test: 'no',
    is_recommendation: 'no',
    is_new_product: 'yes',
  })
  expect(new Set(Object.values(motorDataAnalytics({})))).toEqual(new Set(['']))
})
