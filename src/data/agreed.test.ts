import { waitFor } from '@testing-library/react'
import { appStore, modalAtom } from '@/data/atoms'
import { payAsAgreed } from './agreed'

const question = () => {
  const { visible, data } = appStore.get(modalAtom)
  return visible ? data : undefined
}

/** Each question's text and the answer to it, in their order. */
type Asked = [text: RegExp, answer: 'yes' | 'no'][]

it.each<[string, number[], Asked, boolean]>([
  ['what still costs the same is paid at once', [425], [], true],
  ['another price is told and agreed to', [850, 850], [[/425\D+850/, 'yes']], true],
  ['another price is too much', [850], [[/425\D+850/, 'no']], false],
  [
    'it changes once more while somebody thinks',
    [850, 900, 900],
    [
      [/425\D+850/, 'yes'],
      [/850\D+900/, 'yes'],
    ],
    true,
  ],
])('%s', async (_, prices, asked, isPaid) => {
  const pay = jest.fn(async () => undefined)
  const paid = payAsAgreed({ agreed: 425, look: async () => prices.shift(), pay })
  for (const [text, answer] of asked) {
    await waitFor(() => expect(question()?.text).toMatch(text))
    expect(pay).not.toHaveBeenCalled()
    const { onButtonPressYes, onButtonPressNo } = question() ?? {}
    appStore.set(modalAtom, { visible: false })
    if (answer === 'yes') onButtonPressYes?.()
    else onButtonPressNo?.()
  }
  expect(await paid).toBe(isPaid)
  expect(pay).toHaveBeenCalledTimes(isPaid ? 1 : 0)
})

it('pays nothing while nobody knows the price', async () => {
  const pay = jest.fn()
  await expect(payAsAgreed({ agreed: 425, look: () => Promise.reject('lost'), pay })).rejects.toBe('lost')
  expect(pay).not.toHaveBeenCalled()
})
