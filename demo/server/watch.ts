import { type EndpointName, endpoints } from '@/data/endpoints'
import type { Endpoint } from '@/data/endpoints/define'
import type { OpenCall, Operation } from './define'
import { written } from './memory'
import { operations } from './operations'
import { memory } from './state'

/** Hold nothing but what was handed out or guessed, to be used once or to be known again: no question leaves more. */
const HANDED_OUT = [
  'secureKeys',
  'gameKeys',
  'partnerForms',
  'walletLinks',
  'walletTokens',
  'inquiries',
  'answered',
  'guesses',
]

/** What the memory says now, by the name of its parts. One that nobody has looked at yet says nothing. */
export const remembered = () =>
  new Map([...memory].filter(([name]) => !HANDED_OUT.includes(name)).map(([name, part]) => [name, written(part)]))

/** The parts that say something else than before. */
export const changedSince = (before: Map<string, string>) =>
  [...before].filter(([name, text]) => written(memory.get(name)) !== text).map(([name]) => name)

const silent = new Set<string>()

/** An operation that changes something without saying so, where it is named, would not be safe to ask for again. */
function watch(name: EndpointName, operation: (call: never) => unknown) {
  return (call: never) => {
    const before = remembered()
    try {
      return operation(call)
    } finally {
      for (const part of changedSince(before)) silent.add(`${name} changes "${part}"`)
    }
  }
}

const table = operations as Record<string, Operation | undefined>
for (const [name, { adds, changes, sets }] of Object.entries<Endpoint>(endpoints)) {
  const operation = table[name]
  if (!operation || adds || changes || sets || 'revise' in operation) continue
  table[name] =
    'open' in operation
      ? { open: watch(name as EndpointName, operation.open) as (call: OpenCall) => unknown }
      : (watch(name as EndpointName, operation) as Operation)
}

afterEach(() => {
  const found = [...silent]
  silent.clear()
  expect(found).toEqual([])
})
