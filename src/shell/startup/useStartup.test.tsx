import { requirePinAtStart } from '@demo/app/operations'
import { state } from '@demo/server/state'
import { connectApp, tokenOf } from '@demo/server/testing'
import { render, screen } from '@testing-library/react'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import { STORAGE, StorageKeys } from '@/device/storage/storage'

test('the PIN is required after a start without a network', async () => {
  requirePinAtStart(state.config)
  connectApp()
  const { fetch } = globalThis
  // One request fails at once, others get lost: the app must not wait for them once the network is back.
  globalThis.fetch = (address) =>
    String(address).includes('Pin') ? new Promise(() => {}) : Promise.reject(new TypeError('Failed to fetch'))
  for (const key of [StorageKeys.Intro, StorageKeys.DisableIntroKiravaPIN]) await STORAGE.set(key, true)
  await STORAGE.set(StorageKeys.token, tokenOf('budi'), true)
  const { App } = await import('@/shell/App')
  render(<App />)
  await screen.findByText('Kendala Koneksi Jaringan')
  globalThis.fetch = fetch
  void rodanaQueryClient.refetchQueries({ queryKey: ['dashboard', 'remoteConfig'] })
  await screen.findByText('Masukkan Kirava PIN')
})
