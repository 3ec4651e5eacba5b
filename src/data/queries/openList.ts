import { RootNavigation } from '@/data/navigation/root'
import { defaultError } from '@/data/popups'
import type { Reply } from '@/data/records/reply'
import { answerOf, type Question } from './answerOf'

interface ListOptions<Item> {
  selectedItem?: unknown
  /** The member of each item that `selectedItem` is compared with. */
  selectedkey?: string
  handleSelect: (item: Item) => void
  title: string
  /** A titled header in place of the search field. */
  hideSearch?: boolean
}

/** Lets one value of a loaded list be chosen. One that isn't there yet, or failed to load, is asked for once more. */
export async function openList<Item extends object>(
  query: Question<Reply<Item[]>>,
  { selectedkey = 'name', ...options }: ListOptions<Item>,
): Promise<void> {
  const { data, error } = await answerOf(query)
  if (!data) return defaultError(error)
  RootNavigation.navigate('SelectList', { items: data.data, selectedkey, ...options })
}
