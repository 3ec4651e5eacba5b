import { createContext, type ReactNode, use, useEffect, useState } from 'react'
import { answeredOffersAtom, appStore, currentRouteAtom, modalAtom } from '@/data/atoms'
import { RootNavigation } from '@/data/navigation/root'
import { afterModal, isModalWaiting, showModal, whenFree, withdrawModal } from '@/data/queue'
import type { ModalOptions } from '@/data/records/modal'

export interface ModalQueueItem {
  /** One that was answered doesn't come again in this run, however often its page opens anew. */
  id: string | number
  /** Lower comes first. */
  priority: number
  modalOptions: ModalOptions
  /** Runs when the modal is really on display. */
  onShown?: () => void
}

const isHome = () => RootNavigation.isScreenFocused('Landing')

/**
 * The dashboard's own modals: one after another by priority, each once, never on top of another modal, and only while
 * its home page is open. Whoever follows one to another page meets the next when they come back.
 */
export const createModalQueue = (mayShow = isHome) => {
  let waiting: ModalQueueItem[] = []
  let current: ModalQueueItem | undefined
  let state: 'asked for' | 'on display' | 'closed' = 'closed'
  const known = new Set<ModalQueueItem['id']>()

  const next = () => {
    current = mayShow() ? waiting.shift() : undefined
    if (!current) return
    state = 'asked for'
    showModal(current.modalOptions)
  }

  /** Whatever way a modal closes, the next one follows. */
  const follow = () => {
    if (!current) return
    const { visible, data } = appStore.get(modalAtom)
    const isMine = visible && data === current.modalOptions
    if (isMine && state === 'asked for') {
      state = 'on display'
      current.onShown?.()
    } else if (!isMine && state === 'on display' && !isModalWaiting(current.modalOptions)) {
      state = 'closed'
      const { id } = current
      appStore.set(answeredOffersAtom, (answered) => new Set(answered).add(id))
      // What the modal's button opens or sends comes first, with its result.
      afterModal(() => afterModal(() => whenFree(next)))
    }
  }

  const takeBack = () => {
    const item = state === 'closed' ? undefined : current
    if (!item) return
    current = undefined
    withdrawModal(item.modalOptions)
    return item
  }

  /** A push or a link led away from beneath the modal: it comes back with the home page. */
  const stepAside = () => {
    const item = mayShow() ? undefined : takeBack()
    if (item) waiting = [item, ...waiting]
  }

  return {
    addToQueue: (item: ModalQueueItem) => {
      if (known.has(item.id) || appStore.get(answeredOffersAtom).has(item.id)) return
      known.add(item.id)
      waiting = [...waiting, item].sort((one, other) => one.priority - other.priority)
    },
    startQueue: () => {
      setTimeout(() => {
        if (!current) next()
      })
    },
    /** Follows the modals until the returned function is called; what still waits is dropped then. */
    connect: () => {
      const stops = [appStore.sub(modalAtom, follow), appStore.sub(currentRouteAtom, stepAside)]
      return () => {
        for (const stop of stops) stop()
        waiting = []
        takeBack()
        current = undefined
      }
    },
  }
}

type ModalQueue = Pick<ReturnType<typeof createModalQueue>, 'addToQueue' | 'startQueue'>

const Context = createContext<ModalQueue | null>(null)

/** `silent` for a second home page: the first one has made its offers. */
export function ModalQueueProvider({ silent = false, children }: { silent?: boolean; children: ReactNode }) {
  const [queue] = useState(() => createModalQueue(silent ? () => false : undefined))
  useEffect(() => queue.connect(), [queue])
  return <Context value={queue}>{children}</Context>
}

export function useModalQueue(): ModalQueue {
  const queue = use(Context)
  if (!queue) throw new Error('useModalQueue must be used within a ModalQueueProvider')
  return queue
}
