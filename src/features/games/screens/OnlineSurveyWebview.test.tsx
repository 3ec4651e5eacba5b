import { connectApp, mockResponse, tokenOf, UNRELATED_ERRORS } from '@demo/server/testing'
import { AppProviders } from '@scripts/jest/AppProviders'
import { createMockNavigation } from '@scripts/jest/mockNavigation'
import { act, render, screen, waitFor } from '@testing-library/react'
import { appStore, modalAtom } from '@/data/atoms'
import { hideModal } from '@/data/modals'
import { userAction } from '@/data/store/actions'
import type { WebPageProps } from '@/device/screen/webview'
import { OnlineSurveyWebview } from './OnlineSurveyWebview'

let page: WebPageProps
jest.mock('@/device/screen/webview', () => ({
  WebPage: (props: WebPageProps) => {
    page = props
    return null
  },
}))

test.each<[string, () => Response, number]>([
  ['no retry if the survey was answered before', () => Response.json({ status: 0, msg: 'Sudah diisi' }), 0],
  ...UNRELATED_ERRORS.map<[string, () => Response, number]>(([kind, answer]) => [`a retry after ${kind}`, answer, 1]),
])('offers %s', async (_, answer, count) => {
  connectApp()
  await userAction.setToken(tokenOf('budi'), true)
  mockResponse('saveOnlineSurveyAnswer', answer)
  hideModal()
  const route = { key: '', name: 'OnlineSurveyWebview', params: { surveyId: 1 } } as never
  render(<OnlineSurveyWebview navigation={createMockNavigation() as never} route={route} />, { wrapper: AppProviders })
  act(() => page.onMessage?.('{"message":"submitForm"}', ''))
  await waitFor(() => expect(appStore.get(modalAtom).visible).toBe(true))
  expect(screen.queryAllByText('Coba Lagi')).toHaveLength(count)
})
