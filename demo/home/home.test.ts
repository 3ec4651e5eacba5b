import { editions } from '@editions'
import { ask, tokenOf } from '../server/testing'

const tilesOf = async ({ MDID }: { MDID: string }) => {
  const key = `FA01-${MDID}-20260101000000000-ABC`
  const { data } = await ask('getTileMenu', {}, { token: tokenOf('budi'), key })
  return data.map(({ action }: { action: { target: string } }) => action.target)
}

test('the home page has tiles only for what the dealer offers', async () => {
  const [first, other] = [await tilesOf(editions.rodana), await tilesOf(editions.tivaro)]
  expect(first).toEqual(expect.arrayContaining(['HomecomingLanding', 'SpecialRewards', 'GameLanding']))
  expect(first.filter((target: string) => !other.includes(target))).toEqual(['SpecialRewards', 'HomecomingLanding'])
})
