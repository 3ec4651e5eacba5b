import { Platform } from 'react-native'
import {
  appStore,
  hideModal,
  hideLoading as hideOverlay,
  type LoadingOptions,
  loadingAtom,
  modalAtom,
  showModal as showModalNow,
  showLoading as showOverlay,
} from '@/data/atoms'
import type { ModalOptions } from '@/data/records/modal'

export { hideModal }

type Item = { type: 'modal'; options: ModalOptions } | { type: 'loading'; options?: LoadingOptions }

/** iOS can't raise a modal while the last one is still leaving. */
const TURN = Platform.OS === 'ios' ? 500 : 0
const EXPIRED_QUIET_TIME = 10_000

const items: Item[] = []
let turning = false
let requests = 0
let expired: 'no' | 'showing' | 'quiet' = 'no'

const modalVisible = () => appStore.get(modalAtom).visible
const overlayVisible = () => appStore.get(loadingAtom).visible

const next = () => {
  if (turning || modalVisible() || overlayVisible() || !items.length) return
  turning = true
  setTimeout(() => {
    turning = false
    const item = items.shift()
    if (!item) return
    if (item.type === 'modal') showModalNow(item.options)
    else showOverlay(item.options)
  }, TURN)
}

appStore.sub(modalAtom, next)
appStore.sub(loadingAtom, next)

export const showModal = (options: ModalOptions, { replace = false }: { replace?: boolean } = {}) => {
  items.push({ type: 'modal', options })
  if (overlayVisible()) {
    requests = 0
    hideOverlay()
  } else if (!modalVisible()) next()
  else if (replace) hideModal()
}

export const showLoading = (options?: LoadingOptions) => {
  requests += 1
  showOverlay(options)
}

export const hideLoading = () => {
  requests = Math.max(0, requests - 1)
  if (requests === 0) hideOverlay()
}

export const showModalExpiredToken = (options: ModalOptions) => {
  if (expired !== 'no') return
  expired = 'showing'
  setTimeout(() => {
    expired = 'no'
  }, EXPIRED_QUIET_TIME)
  showModalNow(options)
}
