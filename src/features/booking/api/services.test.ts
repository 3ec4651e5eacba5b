import { loadOtherServices, type ServiceQuestion } from './services'

test('a workshop that a busy backend says does nothing is asked again, one with a list is not', async () => {
  const answers = [
    { status: 0, msg: 'Sistem sibuk' },
    { status: 1, data: [{ id: 21 }] },
  ]
  const answer = jest.fn(async () => Response.json(answers.shift()))
  globalThis.fetch = answer
  const load = () => loadOtherServices({ torve_id: 3 } as ServiceQuestion)
  expect(await load()).toEqual({})
  expect((await load()).data).toEqual([{ id: 21 }])
  expect((await load()).data).toEqual([{ id: 21 }])
  expect(answer).toHaveBeenCalledTimes(2)
})
