import { useEffect, useState } from 'react'
import { defaultError } from '@/data/popups'
import { flashSalesChanged } from '@/data/queries/vouchers'
import type { FlashSaleCategory, FlashSaleItemRecord, FlashSaleRecord } from '@/data/records/flashSale'
import { showToast } from '@/device/messages/toast'
import { isSameId } from '@/helpers/lists'
import { sanitizer } from '@/helpers/sanitizer'
import { dealRequests, useFlashSaleItems, useFlashSaleMenu } from '../api/deals'
import type { FlashSaleParams } from '../params'
import { secondsLeft } from '../rules/deals'
import { firstCategory } from '../rules/flashSale'

type Id = number | string

const SEARCH_LENGTH = 30
const QUIET_TIME = 1000
/** Of no category: any sale has a first one instead. */
const NONE = -1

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
  // So does a category that the next sale doesn't have.
  const category =
    selectedCategory === undefined
      ? firstCategory(sale?.category, category_name_id)
      : (sale?.category?.find(({ id }) => isSameId(id, selectedCategory)) ?? sale?.category?.[0])
  const categoryId = category?.id ?? selectedCategory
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
      setSelectedCategory(categoryId ?? NONE)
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
