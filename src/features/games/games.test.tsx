import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { appStore, modalAtom } from '@/data/atoms'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { RootNavigation } from '@/data/navigation/root'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import { useTotalVoucherQuery } from '@/data/queries/vouchers'
import { hideModal } from '@/data/queue'
import { userAction } from '@/data/store/actions'
import { memory } from '../../../demo/games/challenge'
import { clock } from '../../../demo/server/clock'
import { reset, state } from '../../../demo/server/state'
import { ask, connectApp, DISTURBANCES, disturb, loseAnswerOf, tokenOf } from '../../../demo/server/testing'
import { PEOPLE } from '../../../demo/world/people'
import { balanceOf } from '../../../demo/world/points'
import { AppProviders } from '../../../scripts/jest/AppProviders'
import { closeModals } from '../../../scripts/jest/closeModals'
import { standInNavigation } from '../../../scripts/jest/standIns'
import { completeSlot } from './challenge/api'
import { isOwed } from './challenge/owed'
import { playSlot } from './challenge/playSlot'
import { convert } from './points/api'
import { showAnswer } from './quiz/triviaNotices'
import { lookAtScoreGame, redeemStake, useScoreGameQuery } from './score/api'
import { usePlay } from './score/usePlay'
import { DailyChallengeDetailRef } from './screens/DailyChallengeDetailRef'
import { successText } from './screens/DailyChallengeSuccess'
import { finishOnlineSurvey, saveAnswer, startOnlineSurvey } from './surveys/api'
import { gameTabsOf } from './useGame'
import { restAfter } from './web/fabPlace'
import { gameTelemetry } from './web/openGame'

const ROUTE = 'trivia-1'
const navigation = { ...standInNavigation(), getState: () => ({ routes: [{ key: ROUTE }] }) }
const wrapper = ({ children }: { children: ReactNode }) => (
  <AppProviders>
    <NavigationContext value={navigation as never}>{children}</NavigationContext>
  </AppProviders>
)
const modal = () => appStore.get(modalAtom)
let sent: Request[]
const timesAsked = (name: string) => sent.filter(({ url }) => url.includes(name)).length

beforeEach(async () => {
  reset()
  sent = connectApp()
  rodanaQueryClient.clear()
  await userAction.setToken(tokenOf('budi'), true)
})
afterEach(closeModals)

it('offers nothing to read on where a question has no tip', async () => {
  showAnswer({ result: '0', tips: [] as never })
  await waitFor(() => expect(modal().data?.title).toBe('Jawaban kamu salah!'))
  expect(modal().data?.buttonNo).toBeUndefined()
})

describe("the day's quiz", () => {
  const openQuiz = async () => {
    const { data } = await ask('getDailyChallenge', {}, { token: tokenOf('budi') })
    const params = { ...data.detail.data[0], fromScreen: 'GameLanding' }
    return render(
      <DailyChallengeDetailRef navigation={navigation as never} route={{ key: ROUTE, name: 'BlankPage', params }} />,
      {
        wrapper,
      },
    )
  }
  const choices = () => screen.findAllByRole('radio')

  it('counts one answer a question, and ends with the reward whatever was answered', async () => {
    const before = balanceOf(PEOPLE.budi)
    await openQuiz()
    for (const number of [1, 2, 3]) {
      await screen.findByText(`Pertanyaan ${number}`)
      const [first, second] = await choices()
      fireEvent.click(first as HTMLElement)
      fireEvent.click(second as HTMLElement)
      await waitFor(() => expect(modal().data?.title).toMatch(/^Jawaban kamu/))
      act(() => hideModal())
    }
    await waitFor(() => expect(navigation.dispatch).toHaveBeenCalled())
    expect(timesAsked('submitFreeplayTriviaAnswer')).toBe(3)
    const point = balanceOf(PEOPLE.budi) - before
    const params = { backTo: 'GameLanding', point, showReward: point > 0, share: false }
    const reward = { type: 'REPLACE', payload: { name: 'DailyChallengeSuccess', params }, source: ROUTE }
    expect(navigation.dispatch).toHaveBeenCalledWith(expect.objectContaining(reward))
  })

  it('goes on with the questions of the new day where it stays open overnight', async () => {
    await openQuiz()
    const shown = async () => (await choices()).map(({ textContent }) => textContent)
    const before = await shown()
    fireEvent.click((await choices())[0] as HTMLElement)
    await screen.findByText('Pertanyaan 2')
    clock.moveOn(86_400_000)
    await act(() => rodanaQueryClient.refetchQueries())
    await screen.findByText('Pertanyaan 1')
    expect(await shown()).not.toEqual(before)
  })

  it('takes an answer again that got lost', async () => {
    await openQuiz()
    const [first] = await choices()
    const reach = globalThis.fetch
    globalThis.fetch = () => Promise.reject(new TypeError('Failed to fetch'))
    fireEvent.click(first as HTMLElement)
    await waitFor(() => expect(modal().data?.iconName).toBe('iconFail'))
    act(() => hideModal())
    expect(screen.getByText('Pertanyaan 1')).toBeTruthy()
    globalThis.fetch = reach
    fireEvent.click(first as HTMLElement)
    await screen.findByText('Pertanyaan 2')
  })
})

it('gives the reward of a challenge although the line broke while it was asked for', async () => {
  // The next one is a check-in, which brings points whatever day it is.
  Object.assign(memory.challengeRuns.get(PEOPLE.budi) ?? {}, { step: 4 })
  const [{ daily_id, challenge_id }] = (await ask('getDailyChallenge', {}, { token: tokenOf('budi') })).data.detail.data

  const reach = globalThis.fetch
  globalThis.fetch = async (...request) => {
    const reply = await reach(...request)
    if (timesAsked('submitDailyChallenge') !== 1) return reply
    throw new TypeError('Failed to fetch')
  }
  const before = balanceOf(PEOPLE.budi)
  const { point = 0 } = await completeSlot({ daily_id, challenge_id })
  expect(point).toBeGreaterThan(0)
  expect(balanceOf(PEOPLE.budi)).toBe(before + point)
})

const ABOUT_SERVICE = { survey_id: 802, type_id: 6002, survey_type: 'h2' }
it.each<[string, () => Promise<unknown>, unknown]>([
  ['exchanges points once', () => convert('12'), 3],
  [
    'takes the stake of a guess once',
    () => {
      state.scoreGuesses.set('form', { person: PEOPLE.budi, banner: 16, score: '2-1' })
      return redeemStake(16, 'form')
    },
    undefined,
  ],
  [
    'goes on to the next question',
    () => saveAnswer({ ...ABOUT_SERVICE, question_id: 1, answers_id: [10] } as never),
    expect.objectContaining({ question_detail: expect.objectContaining({ question_id: 2 }) }),
  ],
])('%s when the first answer got lost and it is tried again', async (_, act, expected) => {
  const reach = globalThis.fetch
  globalThis.fetch = async (...request) => {
    await reach(...request)
    throw new TypeError('Failed to fetch')
  }
  await expect(act()).rejects.toBeTruthy()
  const points = balanceOf(PEOPLE.budi)
  globalThis.fetch = reach
  expect(await act()).toEqual(expected)
  expect(balanceOf(PEOPLE.budi)).toBe(points)
})

describe('a guess that was sent', () => {
  const guess = async (score?: string) => {
    const navigate = jest.fn()
    const game = await lookAtScoreGame(16)
    const { result } = renderHook(() => usePlay({ navigate } as never, 16, game), { wrapper })
    await act(result.current)
    for (const sent of state.scoreGuesses.values()) sent.score = score
    act(() => navigate.mock.calls[0][1].onMessage({ data: 'GOOGLE_FORM_SUBMITTED' }))
  }
  const left = jest.spyOn(RootNavigation, 'pop').mockImplementation(() => {})
  const done = jest.spyOn(RootNavigation, 'replace').mockImplementation(() => {})
  beforeEach(() => left.mockClear())

  it.each(['false', '"0"'])('is given up where the backend says that it does not count: %s', async (no) => {
    const reach = globalThis.fetch
    globalThis.fetch = async (...request) => {
      const answer = await (await reach(...request)).text()
      return new Response(answer.replaceAll(':false', `:${no}`), { headers: { 'content-type': 'application/json' } })
    }
    await guess()
    await waitFor(() => expect(left).toHaveBeenCalled())
    expect(modal().data?.text).toBe('Tebakan kamu belum kami terima')
  })

  it.each(DISTURBANCES)('stays for another try after %s', async (_, answer) => {
    const heal = disturb('redeemKiravaZiruz', answer)
    await guess('2-1')
    await waitFor(() => expect(modal().data?.buttonYes).toBe('Coba Lagi'))
    expect(left).not.toHaveBeenCalled()
    heal()
    await act(async () => modal().data?.onButtonPressYes?.())
    await waitFor(() => expect(done).toHaveBeenCalledWith('ZiruzSubmissionSuccess'))
  })

  it.each([
    ['its page', () => {}],
    ['its page, even where the answer got lost,', () => void loseAnswerOf('redeemKiravaZiruz')],
  ])('is the only one: %s offers no other', async (_, disturbed) => {
    const page = renderHook(() => useScoreGameQuery(16), { wrapper })
    await waitFor(() => expect(page.result.current.data?.navigateParams).toBeDefined())
    disturbed()
    await guess('2-1')
    await waitFor(() => expect(page.result.current.data?.navigateParams).toBeUndefined())
  })
})

it('lets a reward be taken later that was refused after the challenge was played', async () => {
  const token = tokenOf('dewi')
  await userAction.setToken(token, true)
  const today = async () => (await ask('getDailyChallenge', {}, { token })).data
  const [slot] = (await today()).detail.data
  const reach = globalThis.fetch
  let refused = 'submitDailyChallenge'
  globalThis.fetch = async (...request) => {
    const isRefused = String((request[0] as Request).url ?? request[0]).includes(refused)
    return isRefused ? Response.json({ status: 0, msg: 'Coba lagi nanti', data: null }) : reach(...request)
  }
  await expect(completeSlot(slot)).rejects.toMatchObject({ status: 0 })
  expect((await today()).hasPlayed).toBe(true)
  expect([slot, { ...slot, daily_id: slot.daily_id + 1 }, { ...slot, complete: 1 }].map(isOwed)).toEqual([
    true,
    false,
    false,
  ])

  refused = 'hasPlayed'
  const before = balanceOf(PEOPLE.dewi)
  const navigate = jest.fn()
  await playSlot({ navigate } as unknown as ScreenNavigation, slot, 'GameLanding')
  expect(navigate).toHaveBeenCalledWith('DailyChallengeSuccess', expect.objectContaining({ point: 50 }))
  expect([isOwed(slot), balanceOf(PEOPLE.dewi)]).toEqual([false, before + 50])
})

it('offers the tabs that there are', () => {
  const ids = (hasCheckIn: boolean, hasGames: boolean) =>
    gameTabsOf('trivia', { hasCheckIn, hasGames }).map(({ id, icon }) => `${id} ${icon}`)
  expect(ids(false, false)).toEqual(['0 gameDailyChallengeInactive', '1 gameTriviaActive', '2 gamePromoQuestInactive'])
  expect(ids(true, true).map((tab) => tab[0])).toEqual(['5', '0', '1', '2', '3'])
})

it.each([
  [{}, /^Kamu berhasil menjawab/],
  [{ type: 'check-in', share: true }, /^Kamu berhasil melakukan check-in/],
  [{ share: true }, /mendapat 1\.500 poin!/],
  [{ share: true, point: 20000 }, /mendapat 20\.000 poin!/],
] as const)('tells the result of %j', (given, expected) => expect(successText(given)).toMatch(expected))

it('lets the games button rest at the nearer side, within reach', () => {
  const screenSize = { width: 400, height: 800 }
  const rest = (x: number, y: number) => Object.values(restAfter({ x, y, screen: screenSize }))
  expect(rest(-199, -10)).toEqual([-20, -10, 0])
  expect(rest(-200, -700)).toEqual([-320, -600, 190])
  expect(rest(0, 10)).toEqual([-20, -35, 0])
})

it("knows a game by its provider's id and its name", () => {
  expect(gameTelemetry({ name: 'BASKET BALL', url: 'https://x.id/?a=1&gloid=7&b=2' })).toEqual({
    gloId: '7&b=2',
    screenName: expect.stringMatching(/\w/),
  })
  expect(gameTelemetry({ name: 'Catur', url: 'https://x.id' })).toEqual({ gloId: '', screenName: '' })
})

it('a voucher as a reward counts at once', async () => {
  const { result } = renderHook(() => useTotalVoucherQuery('all'), { wrapper })
  const held = () => result.current.data?.data?.voucher_count
  await waitFor(() => expect(held()).toBeDefined())
  const before = Number(held())
  const survey = 2
  await act(async () => finishOnlineSurvey(survey, await startOnlineSurvey(survey)))
  await waitFor(() => expect(held()).toBe(before + 1))
})
