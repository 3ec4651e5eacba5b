import { render } from '@testing-library/react'
import { announce } from '@/device/messages/announce'
import { Coverable } from '@/ui/pages/Coverable'
import { SpokenTitle } from './SpokenTitle'

jest.mock('@/device/messages/announce')

test('a title is read once, and not under a dialog', () => {
  const page = (title: string, isCovered: boolean) => (
    <Coverable isCovered={isCovered}>
      <SpokenTitle>{title}</SpokenTitle>
    </Coverable>
  )
  const { rerender } = render(page('Servis', false))
  rerender(page('Detail Servis', true))
  expect(announce).toHaveBeenCalledTimes(1)
  rerender(page('Detail Servis', false))
  rerender(page('Detail Servis', true))
  rerender(page('Detail Servis', false))
  expect(jest.mocked(announce).mock.calls).toEqual([['Servis'], ['Detail Servis']])
})
