import type { UseQueryResult } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { RootNavigation } from '@/data/navigation/root'
import { defaultError } from '@/data/popups'
import type { Reply } from '@/data/records/reply'

interface ListOptions<Item> {
  selectedItem?: unknown
  /** The member of each item that `selectedItem` is compared with. */
  selectedkey?: string
  handleSelect: (item: Item) => void
  title?: string
  /** A titled header in place of the search field. */
  hideSearch?: boolean
  titleHeader?: string
}

/** Lets one value of a loaded list be chosen. One that isn't there yet, or failed to load, is asked for once more. */
export async function openList<Item extends object>(
  query: Pick<UseQueryResult<Reply<Item[]>>, 'data' | 'error' | 'refetch'>,
  { selectedkey = 'name', ...options }: ListOptions<Item>,
): Promise<void> {
  const { data, error } = query.data ? query : await blocking(query.refetch)()
  if (!data) return defaultError(error)
  RootNavigation.navigate('SelectList', { items: data.data, selectedkey, ...options })
}
