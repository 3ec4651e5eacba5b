import { act } from '@testing-library/react'
import { appStore, modalAtom } from '@/data/atoms'
import { hideModal } from '@/data/queue'
import { turns } from './turns'

/** Closes the popup that is open and those that wait for their turn: the next test begins without any. */
export async function closeModals(): Promise<void> {
  do {
    await act(async () => {
      hideModal()
      await turns(3)
    })
  } while (appStore.get(modalAtom).visible)
}
