import { addExamples, requestData } from '../server/exampleHelpers'

addExamples({
  addWishlist: () => [{ type: 'H1', variant_id: 90_202, reference_id: 9 }, 'sari'],
  deleteWishlist: async () => {
    const { id } = await requestData('addWishlist', { type: 'H1', variant_id: 90_202, reference_id: 9 }, 'sari')
    return [{ id }, 'sari']
  },
  orderMotor: { varian_id: 202, regional_id: 1, buying_method: 'TUNAI' },
})
