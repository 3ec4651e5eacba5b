import { useCallback, useEffect, useRef } from 'react'
import { showModal, withdrawModal } from '@/data/modals'
import type { ModalOptions } from '@/data/records/modal'

/**
 * Returns a function that shows a modal in place of the last one, or only closes that one. The modal closes together
 * with its page, so that it doesn't cover the next page. Once the page has closed, the function does nothing: a late
 * answer may still call it.
 */
export function usePageModal() {
  const lastModal = useRef<ModalOptions>(undefined)
  const isClosed = useRef(false)
  useEffect(() => {
    isClosed.current = false
    return () => {
      isClosed.current = true
      if (lastModal.current) withdrawModal(lastModal.current)
    }
  }, [])
  return useCallback((options?: ModalOptions) => {
    if (isClosed.current) return
    if (lastModal.current) withdrawModal(lastModal.current)
    lastModal.current = options
    if (options) showModal(options)
  }, [])
}
