import { userAction } from '@/data/store/actions'
import { reset, state } from '../../../../demo/server/state'
import { connectApp, DISTURBANCES, disturb, tokenOf } from '../../../../demo/server/testing'
import { dayIn } from '../../../../demo/world/days'
import { findBill, isBillPaid } from './installments'

const NUMBER = '0102240017'

test.each<[string, () => unknown, boolean]>([
  ['nothing has happened', () => {}, false],
  ['a fine was added', () => change({ due: dayIn(-1) }), false],
  ...DISTURBANCES.map(
    ([kind, answer]) =>
      [kind, () => disturb('getJorfCustomerContract', answer), false] as [string, () => unknown, boolean],
  ),
  ['nobody says anything', () => disturb('getJorfCustomerContract', () => Response.json({ status: 1 })), false],
  ['half of it was paid', () => change({ paid: 620_000 }), true],
  ['the next one is due', () => change({ current: 8 }), true],
  ['it was the last one', () => change({ current: 25 }), true],
])('whether an installment is paid once %s', async (_, happens, isPaid) => {
  reset()
  connectApp()
  await userAction.setToken(tokenOf('budi'), true)
  const bill = await findBill(NUMBER, false)
  happens()
  expect(await isBillPaid(bill)).toBe(isPaid)
})

const change = (now: object) => Object.assign(state.contracts.find(({ number }) => number === NUMBER) ?? {}, now)
