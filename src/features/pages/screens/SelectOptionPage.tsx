import { useRef, useState } from 'react'
import type { ScreenProps } from '@/data/navigation/feature'
import { useResource } from '@/data/queries/useResource'
import { sanitizer } from '@/helpers/sanitizer'
import { searched } from '@/helpers/searchKeyword'
import { LoadFailed } from '@/ui/fallbacks/LoadFailed'
import { PageSkeleton } from '@/ui/waiting/PageSkeleton'
import { PickerPage } from '../components/PickerPage'
import type { SelectOptionParams } from '../params'
import { type Item, isMuch, readItems, readingOperation, textOf } from '../rules'

/** The picker whose choices may also come from the backend. */
export function SelectOptionPage({ navigation, route }: ScreenProps<SelectOptionParams>) {
  const params = route.params ?? {}
  const { searchableKey = 'name', selectedkey = 'id', resourceItemKey = 'data', selectedItem, fromScreen } = params
  const [searchKey, setSearchKey] = useState('')
  const chosen = useRef(false)

  const { query } = useResource(readingOperation(params.resource), {
    auth: false,
    query: { params: params.resourceParams, path: params.resourceParams?.path },
  })
  const answer = query.data as Record<string, unknown> | undefined
  const items = readItems(params.resource ? answer?.[resourceItemKey] : params.items)

  const leave = () => (fromScreen ? navigation.navigate(fromScreen) : navigation.goBack())
  const choose = (item: Item) => {
    if (chosen.current) return
    chosen.current = true
    params.handleSelect?.(item as never)
    leave()
  }

  return (
    <PickerPage
      items={searched(items, searchKey, (item) => [textOf(item, searchableKey)])}
      labelOf={(item) => textOf(item, searchableKey || selectedkey)}
      isMarked={(item) => selectedItem !== undefined && item[selectedkey] === selectedItem}
      onChoose={choose}
      titleHeader={params.titleHeader}
      title={params.title}
      hasSearch={!params.hideSearch && isMuch(items)}
      onBack={leave}
      searchKey={searchKey}
      onSearch={(text) => setSearchKey(sanitizer.sanitizeSearchField(text))}
      maxLength={30}
      placeHolder={params.placeHolder ?? 'Cari'}
      onCancel={leave}
      notice={
        query.isLoading || query.isFetching ? (
          <PageSkeleton heights={[52, 52, 52, 52, 52, 52]} />
        ) : query.isError ? (
          <LoadFailed error={query.error} onRetry={query.refetch} />
        ) : null
      }
    />
  )
}
