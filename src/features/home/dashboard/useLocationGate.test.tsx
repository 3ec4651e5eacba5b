import { act, renderHook, waitFor } from '@testing-library/react'
import { appStore, modalAtom } from '@/data/atoms'
import { userAction } from '@/data/store/actions'
import { reset } from '../../../../demo/server/state'
import { connectApp, DISTURBANCES, disturb, tokenOf } from '../../../../demo/server/testing'
import { AppProviders } from '../../../../scripts/jest/AppProviders'
import { useLocationGate } from './useLocationGate'

test.each(DISTURBANCES)('%s asks nobody for a place that is known', async (_, answer) => {
  reset()
  connectApp()
  await userAction.setToken(tokenOf('budi'), true)
  const heal = disturb('autofillLocation', answer)
  const { result } = renderHook(() => useLocationGate(), { wrapper: AppProviders })
  await waitFor(() => expect(result.current.error).toBeTruthy())
  expect(appStore.get(modalAtom).visible).toBe(false)
  heal()
  act(() => result.current.refresh())
  await waitFor(() => expect(result.current.locationReady).toBe(true))
})
