import { useEffect, useState } from 'react'
import { defaultError } from '@/data/popups'
import { flashSalesChanged } from '@/data/queries/vouchers'
import type { FlashSaleCategory, FlashSaleItemRecord, FlashSaleRecord } from '@/data/records/flashSale'
import { showToast } from '@/device/toast'
import { sanitizer } from '@/helpers/sanitizer'
import { dealRequests, useFlashSaleItems, useFlashSaleMenu } from './api/deals'
import type { FlashSaleParams } from './params'
import { secondsLeft } from './rules/deals'
import { firstCategory, isSameId } from './rules/flashSale'

type Id = number | string

const SEARCH_LENGTH = 30
const QUIET_TIME = 1000

/** What is typed, and what is looked for: a moment later, and never for one or two letters. */
function useSearch() {
  const [itemSearch, setItemSearch] = useState('')
  const [search, setSearch] = useState('')
  useEffect(() => {
    if (itemSearch.length > 0 && itemSearch.length <= 2) return
    const quiet = setTimeout(setSearch, QUIET_TIME, itemSearch)
    return () => clearTimeout(quiet)
  }, [itemSearch])
  return {
    itemSearch,
    search,
    onChangeItemSearch: (typed: string) => setItemSearch(sanitizer.sanitizeSearchField(typed).slice(0, SEARCH_LENGTH)),
  }
}

/** The flash sales of the day, the one that is looked at, and what it offers. */
export function useFlashSale({ category_name_id = 'h3', flashsale_id }: NonNullable<FlashSaleParams>) {
  const menu = useFlashSaleMenu()
  const sales = menu.data ?? []
  const [selectedFlashSaleId, setSelectedFlashSaleId] = useState<Id | undefined>(
    !flashsale_id || Number(flashsale_id) === -1 ? undefined : flashsale_id,
  )
  const [selectedCategory, setSelectedCategory] = useState<Id>()
  const search = useSearch()

  // One that is over gives way to the one that runs now.
  const sale = sales.find((known) => isSameId(known.flashsale_id, selectedFlashSaleId)) ?? sales[0]
  const saleId = sale?.flashsale_id
  const categoryId = selectedCategory ?? firstCategory(sale?.category, category_name_id)?.id
  const category = sale?.category?.find(({ id }) => isSameId(id, categoryId))
  const items = useFlashSaleItems({ flashsale_id: saleId, category_id: categoryId, search: search.search })

  return {
    menu,
    sales,
    sale,
    category,
    items,
    search,
    initFetchFlashSaleMenu: flashSalesChanged,
    chooseSale: (next: FlashSaleRecord) => {
      if (secondsLeft(next.countdown, menu.dataUpdatedAt) < 2) return flashSalesChanged()
      setSelectedFlashSaleId(next.flashsale_id)
      const { category: categories = [] } = next
      const first = categories[0]
      if (first && !categories.some(({ id }) => isSameId(id, categoryId))) setSelectedCategory(first.id)
    },
    chooseCategory: ({ id }: FlashSaleCategory) => setSelectedCategory(id),
    initFetchSetFlashSaleRememberMe: async ({ flash_sale_item_id }: FlashSaleItemRecord) => {
      try {
        await dealRequests.rememberMe(saleId ?? '', flash_sale_item_id)
        showToast({ text: 'Pengingat produk flash sale berhasil diaktifkan', buttonText: 'OKE', duration: 2000 })
      } catch (error) {
        defaultError(error)
      }
    },
  }
}

export type FlashSale = ReturnType<typeof useFlashSale>
