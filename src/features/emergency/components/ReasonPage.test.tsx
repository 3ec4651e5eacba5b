import { NavigationContext } from '@react-navigation/native'
import { AppProviders } from '@scripts/jest/AppProviders'
import { createMockNavigation } from '@scripts/jest/mockNavigation'
import { render, screen } from '@testing-library/react'
import { ReasonPage } from './ReasonPage'

const LOADED = { data: [], error: null, errorUpdateCount: 0, refetch: () => {} }
const FAILED = { ...LOADED, data: undefined, error: {}, errorUpdateCount: 1 }

test.each([
  ['offers the phone call if the reasons fail to load, and keeps it when they load after all', FAILED, 1],
  ["doesn't offer the phone call if only a refetch fails", LOADED, 0],
])('%s', (_, query, count) => {
  const navigation = createMockNavigation() as never
  const page = (current: typeof query) => (
    <AppProviders>
      <NavigationContext value={navigation}>
        <ReasonPage
          navigation={navigation}
          title="Kendala"
          place={{}}
          query={current}
          button={{ disabled: false, onPress: () => {} }}
          hasSendingFailed={false}
          callButton={{ text: 'Hubungi' }}
        >
          {null}
        </ReasonPage>
      </NavigationContext>
    </AppProviders>
  )
  const { rerender } = render(page(query))
  expect(screen.queryAllByText('Hubungi')).toHaveLength(count)
  rerender(page({ ...LOADED, errorUpdateCount: 1 }))
  expect(screen.queryAllByText('Hubungi')).toHaveLength(count)
})
