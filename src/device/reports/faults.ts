import { ports } from '@/device/ports'
import { appVersioning, buildConfig } from '@/device/system/build'
import { appInsights } from './telemetry'
import type { Fault } from './telemetryClient'

/** Of one run: a page that breaks over and over must not fill the makers' list, nor the phone's time. */
const MOST = 20
const reported = new Set<string>()

/**
 * What an error says may quote what somebody typed or what the backend answered: only its kind and its places in the
 * build's files leave the device. The build's source maps tell the rest.
 */
function faultOf(error: unknown): Fault {
  if (!(error instanceof Error)) return { type: typeof error, places: [] }
  const { name, message, stack = '' } = error
  // Some engines write the message before the calls.
  const quoted = stack.indexOf(message)
  const calls = quoted < 0 ? stack : stack.slice(quoted + message.length)
  return { type: name, places: calls.match(/[\w.-]+\.(?:js|bundle):\d+:\d+/g) ?? [] }
}

/** Tells the makers what broke, on which page of which build: each fault once. Never fails, and asks nothing of anybody. */
export async function reportFault(error: unknown, page = ports.page()): Promise<void> {
  const fault = faultOf(error)
  const key = [page, fault.type, fault.places[0]].join(' ')
  if (reported.has(key) || reported.size >= MOST) return
  reported.add(key)
  const build = `${buildConfig.ApplicationId}, ${appVersioning()}`
  await appInsights.faultHappened(fault, { page: page || 'start', build })
}
