import { renderHook, waitFor } from '@testing-library/react'
import { appStore, modalAtom } from '@/data/atoms'
import { usePageModal } from './usePageModal'

test('closes a modal together with its page, and shows none after that', async () => {
  const isVisible = () => appStore.get(modalAtom).visible
  const { result, unmount } = renderHook(usePageModal)
  result.current({ title: 'Belum dibayar' })
  await waitFor(() => expect(isVisible()).toBe(true))
  unmount()
  expect(isVisible()).toBe(false)
  result.current({ title: 'Terjadi kesalahan' })
  await new Promise((resolve) => setTimeout(resolve, 10))
  expect(isVisible()).toBe(false)
})
