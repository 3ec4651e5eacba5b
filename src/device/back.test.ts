import { onBack } from './back'

const press = async () => {
  history.back()
  await new Promise((resolve) => setTimeout(resolve, 50))
}

it('asks the newest subscriber first, and nobody older once a press was handled', async () => {
  const asked: string[] = []
  const subscribe = (name: string, handles: boolean) =>
    onBack(() => {
      asked.push(name)
      return handles
    })
  subscribe('page', true)
  const closeSheet = subscribe('sheet', true)
  const closeHint = subscribe('hint', false)

  await press()
  expect(asked.splice(0)).toEqual(['hint', 'sheet'])
  closeSheet()
  await press()
  expect(asked.splice(0)).toEqual(['hint', 'page'])
  closeHint()
  await press()
  expect(asked.splice(0)).toEqual(['page'])
})
