import { type QueryKey, queryOptions, useInfiniteQuery, useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { wishlistChanged } from '@/data/purchase/wishlist'
import { askAnew, lookNow, rodanaQueryClient } from '@/data/queries/queryClient'
import { ordersChanged } from '@/data/queries/transactions'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import { useOwnQuery } from '@/data/queries/useOwnQuery'
import { flashSalesChanged, vouchersChanged } from '@/data/queries/vouchers'
import type { WishlistItem } from '@/data/records/catalogue'
import type { Failure } from '@/data/records/reply'
import type { CatalogH3Product, PageMeta, PostOrderCatalog, ShopKind, StockLine } from '@/data/records/shop'
import { isSecondTry } from '@/data/request/once'
import { dataOf } from '@/data/services/answer'
import { isSameId } from '@/helpers/lists'
import { formatPrice } from '@/helpers/numbers'
import { type ListQuestion, listSuffix } from '../rules/lists'
import { getTotalPrice } from '../rules/totals'

type Id = number | string

const SHOP = 'shop'
const LIST = [SHOP, 'list'] as const
const ARTICLE = [SHOP, 'article'] as const
const CART = [SHOP, 'cart'] as const
export const STOCK = [SHOP, 'stock'] as const

const OPERATIONS = {
  sparepart: 'catalogSparepart',
  oil: 'catalogOil',
  apparel: 'catalogApparel',
  accessories: 'catalogAccessories',
} as const satisfies Record<ShopKind, keyof typeof FETCH>

const listQuery = (question: ListQuestion) => ({
  // The order of prices is made here: it asks nothing anew.
  queryKey: [...LIST, question.kind, listSuffix(question, 1)],
  queryFn: async ({ pageParam }: { pageParam: number[] }) => {
    const ask = (page: number) => FETCH[OPERATIONS[question.kind]]({}, {}, listSuffix(question, page))
    const pages = await Promise.all(pageParam.map(ask))
    return { products: pages.flatMap(({ data }) => data ?? []), pagination: pages.at(-1)?.meta?.pagination }
  },
  initialPageParam: [1],
  /** The next page, or all that are left, side by side, where they have to be put in order. */
  getNextPageParam: ({ pagination }: { pagination?: PageMeta['pagination'] }) => {
    const current = Number(pagination?.current_page)
    const left = Array.from({ length: Number(pagination?.total_pages) - current || 0 }, (_, at) => current + 1 + at)
    return left.length ? left.slice(0, question.filter.sortBy ? undefined : 1) : undefined
  },
})

/** One kind of goods, page by page; all of it before it is put in the order of prices. */
export function useShopList(question: ListQuestion) {
  const { isLogin } = useAuthRedux()
  const query = useInfiniteQuery({ ...listQuery(question), enabled: isLogin })
  const { data, hasNextPage, isFetching, isFetchNextPageError, fetchNextPage } = query
  const isAwaited = Boolean(question.filter.sortBy) && hasNextPage && !isFetchNextPageError
  useEffect(() => {
    if (isAwaited && !isFetching) void fetchNextPage()
  }, [isAwaited, isFetching, fetchNextPage])
  const products: CatalogH3Product[] = isAwaited ? [] : (data?.pages.flatMap((page) => page.products) ?? [])
  return { ...query, products, isLoading: query.isLoading || isAwaited }
}

/** All kinds at once: whichever is chosen next is there already. */
export const loadLists = (questions: ListQuestion[]) =>
  Promise.all(questions.map((question) => rodanaQueryClient.prefetchInfiniteQuery(listQuery(question))))

/** What these keys hold may have changed: it is asked for again once somebody looks. */
const touch = (...keys: QueryKey[]) => {
  for (const queryKey of keys) rodanaQueryClient.invalidateQueries({ queryKey, refetchType: 'none' })
}
const lookAgain = (queryKey: QueryKey) =>
  rodanaQueryClient.refetchQueries(
    { queryKey, type: 'active', predicate: ({ state }) => state.isInvalidated },
    { cancelRefetch: false },
  )
export const lookAtLists = () => void lookAgain(LIST)
export const lookAtStock = () => void lookAgain(STOCK)
export const stockRefused = () => touch(STOCK)

export const useArticle = (id: Id, category: string) =>
  useQuery({
    queryKey: [...ARTICLE, String(id), category],
    queryFn: () => dataOf(FETCH.getCatalogDetail({}, { id, category })),
    // Its price and what is left of it change by the minute.
    staleTime: 0,
  })

/** What fits one of the person's motorcycles. */
export const useRecommendations = ({ user_motor_id = null, motor_code = null }: Partial<Record<string, Id | null>>) =>
  useQuery({
    queryKey: [SHOP, 'recommended', user_motor_id, motor_code],
    queryFn: () => FETCH.getByRecommendationInbox({}, { user_motor_id, motor_code: motor_code as string | null }),
    select: ({ data }) => data,
  })

const articlesChanged = () => askAnew(ARTICLE)

const cartQuery = queryOptions({
  queryKey: CART,
  queryFn: async () => (await FETCH.catalogCartList({}, {})).items ?? [],
  staleTime: 0,
})

/** The lines of the cart. */
export const useCart = () => useOwnQuery(cartQuery)
export const lookAtCart = () => lookNow(cartQuery)

/** For the badge of the cart's icon: nothing while nobody knows. */
export function useCartCount(): number | undefined {
  const { data, isError } = useCart()
  return isError ? undefined : data?.length
}

/** Lists show how many of an article lie in the cart. */
export function cartChanged() {
  touch(LIST)
  return askAnew(CART)
}

const changingCart =
  <Input extends unknown[]>(change: (...input: Input) => Promise<unknown>) =>
  async (...input: Input) => {
    await blocking(change)(...input)
    await cartChanged()
  }

const ORDERED = {
  status: 0,
  title: 'Keranjang sudah berubah',
  message: 'Ada barang yang sudah tidak di keranjang, karena sudah dipesan atau dihapus. Cek "Aktivitas" dulu, ya.',
} satisfies Failure

/**
 * Only what waits in the cart can be ordered: an older page, or another phone, may have ordered it. False where a first try
 * without an answer has emptied it.
 */
export async function isInCart(order: PostOrderCatalog, lines: StockLine[]): Promise<boolean> {
  const bought = [...lines.map(({ name }) => name), formatPrice(getTotalPrice(lines, order.voucher).totalFinal)]
  const isAgain = await isSecondTry('orderCatalog', order, bought.join(', '))
  const waiting = await lookAtCart()
  const isThere = order.items.every(({ id, size }) =>
    waiting.some((line) => isSameId(line.catalogues_id, id) && (line.size || '') === (size || '')),
  )
  if (!isThere && !isAgain) throw ORDERED
  return isThere
}

const placeOrder = blocking((order: PostOrderCatalog) => FETCH.orderCatalog({}, order))

export const cartRequests = {
  /** It counts on top of what lies there. */
  save: changingCart((line: { id: number; qty: number; size: string }) => FETCH.catalogCartSave({}, { items: [line] })),
  remove: changingCart((id: number) => FETCH.catalogCartDelete({}, { items: [{ id }] })),
  /** The pages ask again whatever comes back: after a lost answer nobody can tell whether it was ordered. */
  order: (order: PostOrderCatalog) =>
    placeOrder(order).finally(() => {
      cartChanged()
      ordersChanged()
      vouchersChanged()
      // Whoever goes back to the stock after a refusal must not be sent on with what is gone.
      stockRefused()
    }),
}

/** Hearts are right again by the time the change is reported. */
const wishesChanged = () => Promise.all([articlesChanged(), wishlistChanged()])

export const wishlistRequests = {
  add: async ({ id, category }: Pick<CatalogH3Product, 'id' | 'category'>) => {
    await FETCH.addWishlist({}, { type: 'H3', catalogue_id: id, catalogue_type: category })
    await wishesChanged()
  },
  remove: async ({ id }: Partial<WishlistItem>) => {
    // Refused, or without an answer, it may be gone all the same: the heart tells.
    await FETCH.deleteWishlist({}, { id }).finally(wishesChanged)
  },
}

export const flashSaleRequests = {
  checkStock: blocking((flashsale_id: Id, item_id: Id) =>
    FETCH.flashsaleCheckStock({ showAlertWhenError: false }, { flashsale_id, item_id }),
  ),
  rememberMe: async (flashsale_id: Id, item_id: Id) => {
    await FETCH.setFlashSaleRememberMe({ showAlertWhenError: false }, { flashsale_id, item_id })
    // The sale's own page offers the same reminder.
    await Promise.all([articlesChanged(), flashSalesChanged()])
  },
}
