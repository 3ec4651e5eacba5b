import { NavigationContext } from '@react-navigation/native'
import { act, renderHook, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { appStore, modalAtom } from '@/data/atoms'
import { useGroupEditor } from './useGroupEditor'

const navigation = { isFocused: () => true, addListener: () => () => {} } as never
const wrapper = ({ children }: { children: ReactNode }) => (
  <NavigationContext value={navigation}>{children}</NavigationContext>
)

test("a refused save gives the backend's reason", async () => {
  const msg = 'Nomor WhatsApp ini sudah dipakai akun lain'
  const submit = () => Promise.reject({ status: 0, msg })
  const { result } = renderHook(() => useGroupEditor({ submit }, true), { wrapper })
  await act(async () => void result.current.submitForm())
  await waitFor(() => expect(appStore.get(modalAtom).data).toMatchObject({ text: msg }))
})
