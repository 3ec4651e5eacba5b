import { store } from '@/data/store'
import { fetchPromo, getUserInventory, handleCategorySelection } from './promoActions'
import { getState } from './slices'

const promo = () => getState().promo
const mockAnswers = (...bodies: object[]) => {
  const requestedPaths: string[] = []
  globalThis.fetch = async (url) => {
    requestedPaths.push(String(url).replace(/^.*\/api\//, ''))
    return Response.json(bodies.shift() ?? { status: 0 })
  }
  return requestedPaths
}
const deals = (...ids: number[]) => ({
  status: 1,
  data: ids.map((id) => ({ id, category: { name: 'Servis' } })),
  meta: { pagination: { current_page: 1 } },
})

test('appends the pages of a category, and does not request a known category again', async () => {
  const requestedPaths = mockAnswers(deals(1, 2), deals(3), { status: 1, data: [] })
  await store.dispatch(fetchPromo({ id: 7, category: 'Servis' }))
  await store.dispatch(fetchPromo({ id: 7, category: 'SERVIS' }))
  await store.dispatch(handleCategorySelection(7, 2))
  await store.dispatch(handleCategorySelection(7, 3))
  expect(requestedPaths).toEqual([1, 2, 3].map((page) => `getDealByCategoryId/7?page=${page}`))
  expect(promo().allPromo.servis?.data.map(({ id }) => id)).toEqual([1, 2, 3])
  expect(promo().isLoading).toBe(false)
})

test('accepts an answer only with status 1', async () => {
  mockAnswers(
    { status: 2, data: [{ id: 1 }], isVoucherAvailable: 1 },
    { status: 1, data: [{ id: 1 }], isVoucherAvailable: 1 },
  )
  await store.dispatch(getUserInventory())
  expect(promo()).toMatchObject({ myPromoList: [], isVoucherAvailable: false })
  await store.dispatch(getUserInventory())
  expect(promo()).toMatchObject({ myPromoList: [{ id: 1 }], isVoucherAvailable: true })
})
