import { useEffect, useState } from 'react'
import { defaultError } from '@/data/popups'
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
  const [text, setText] = useState('')
  const [search, setSearch] = useState('')
  useEffect(() => {
    if (text.length > 0 && text.length <= 2) return
    const quiet = setTimeout(setSearch, QUIET_TIME, text)
    return () => clearTimeout(quiet)
  }, [text])
  return {
    text,
    search,
    onChangeItemSearch: (typed: string) => setText(sanitizer.sanitizeSearchField(typed).slice(0, SEARCH_LENGTH)),
  }
}

/** The flash sales of the day, the one that is looked at, and what it offers. */
export function useFlashSale({ category_name_id = 'h3', flashsale_id }: NonNullable<FlashSaleParams>) {
  const menu = useFlashSaleMenu()
  const sales = menu.data ?? []
  const [chosenSale, setChosenSale] = useState<Id | undefined>(
    !flashsale_id || Number(flashsale_id) === -1 ? undefined : flashsale_id,
  )
  const [chosenCategory, setChosenCategory] = useState<Id>()
  const search = useSearch()

  const saleId = chosenSale ?? sales[0]?.flashsale_id
  const sale = sales.find((known) => isSameId(known.flashsale_id, saleId))
  const categoryId = chosenCategory ?? firstCategory((sale ?? sales[0])?.category, category_name_id)?.id
  const category = sale?.category?.find(({ id }) => isSameId(id, categoryId))
  const items = useFlashSaleItems({ flashsale_id: saleId, category_id: categoryId, search: search.search })

  /** A sale that has just started, or ended, is another one now. */
  const refresh = async () => {
    await menu.refetch()
    await items.refetch()
  }

  return {
    menu,
    sales,
    sale,
    category,
    items,
    search,
    refresh,
    chooseSale: (next: FlashSaleRecord) => {
      if (secondsLeft(next.countdown, menu.dataUpdatedAt) < 2) return refresh()
      setChosenSale(next.flashsale_id)
      const { category: categories = [] } = next
      const first = categories[0]
      if (first && !categories.some(({ id }) => isSameId(id, categoryId))) setChosenCategory(first.id)
    },
    chooseCategory: ({ id }: FlashSaleCategory) => setChosenCategory(id),
    remind: async ({ flash_sale_item_id }: FlashSaleItemRecord) => {
      try {
        await dealRequests.remind(saleId ?? '', flash_sale_item_id)
        showToast({ text: 'Pengingat produk flash sale berhasil diaktifkan', buttonText: 'OKE', duration: 2000 })
      } catch (error) {
        defaultError(error)
      }
    },
  }
}

export type FlashSale = ReturnType<typeof useFlashSale>
