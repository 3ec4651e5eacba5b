import { act } from 'react'
import { create, type ReactTestRendererNode } from 'react-test-renderer'
import { getCurrentRoute } from '@/data/navigation/atoms'
import type { Feature, RouteTable } from '@/data/navigation/feature'
import { RootNavigation } from '@/data/navigation/root'
import { userAction } from '@/data/store/actions'
import { STORAGE, StorageKeys } from '@/device/storage'
import { App } from '@/shell/App'
import { features } from '@/shell/navigation/features'
import { app } from '../../../demo/app'

const wait = (time: number) => act(() => new Promise<void>((resolve) => void setTimeout(resolve, time)))

/** A phone draws words only inside of a text, and ends the app at any others; a browser draws them all. */
const DRAWS_WORDS = /Text|TSpan/
function strayWords(node: ReactTestRendererNode | ReactTestRendererNode[] | null, parent = ''): string[] {
  if (typeof node === 'string') return DRAWS_WORDS.test(parent) ? [] : [`"${node}" in ${parent}`]
  if (Array.isArray(node)) return node.flatMap((one) => strayWords(one, parent))
  return node?.children?.flatMap((child) => strayWords(child, node.type)) ?? []
}

/** A page that lacks what it needs goes back, and here nothing lies beneath it. */
const EXPECTED = /'GO_BACK' was not handled|not wrapped in act/

test('every page opens on Android', async () => {
  const troubles: string[] = []
  const error = (...words: unknown[]) => {
    const text = words.join(' ')
    if (!EXPECTED.test(text)) troubles.push(`${getCurrentRoute()}: ${text.slice(0, 600)}`)
  }
  Object.assign(console, { error, warn: () => undefined })
  globalThis.fetch = (async (input: string, init?: RequestInit) => app.fetch(new Request(input, init))) as typeof fetch

  const session = await app.request('/demo/session/budi', { method: 'POST' })
  const { token, profile } = await session.json()
  await userAction.setToken(token, true)
  await userAction.setProfile(profile)
  await userAction.setOnBoarding()
  await userAction.setWalkthroughHome()
  await STORAGE.set(StorageKeys.Intro, true)

  const phone = await act(async () => create(<App />))
  for (let tries = 0; tries < 100 && getCurrentRoute() !== 'Landing'; tries++) await wait(200)
  expect(getCurrentRoute()).toBe('Landing')

  const routes = (Object.values(features) as Feature<RouteTable>[]).flatMap((feature) => Object.keys(feature.routes))
  for (const route of routes) {
    await act(() => RootNavigation.reset(route))
    await wait(50)
    troubles.push(...strayWords(phone.toJSON()).map((words) => `${route}: ${words}`))
  }
  expect(troubles).toEqual([])
}, 600_000)
