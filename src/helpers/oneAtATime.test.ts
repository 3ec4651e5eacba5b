import { oneAtATime } from './oneAtATime'

test('asked for twice it is done once, and can be tried again after a failure', async () => {
  const onlyOne = oneAtATime()
  const work = jest.fn(async () => 'done').mockRejectedValueOnce('lost')
  const tries = [onlyOne(work), onlyOne(work)]
  await expect(tries[0]).rejects.toBe('lost')
  await expect(tries[1]).resolves.toBeUndefined()
  expect(work).toHaveBeenCalledTimes(1)
  await expect(onlyOne(work)).resolves.toBe('done')
})
