import { useEffect, useState } from 'react'
import type { ScreenProps } from '@/data/navigation/feature'
import { appInsights } from '@/device/reports/telemetry'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import type { GamePageParams } from '../params'
import { GamePage } from '../web/GamePage'
import { gameTelemetry } from '../web/openGame'

/** One web game. Its leaving is reported, as its opening was. */
export function GameWebView({ route }: ScreenProps<GamePageParams>) {
  const [game] = useState(route.params?.screenData)
  useEffect(
    () => () => {
      const { gloId, screenName } = gameTelemetry(game ?? {})
      if (gloId) void appInsights.userExitScreen(screenName, { glo_id: gloId })
    },
    [game],
  )
  return (
    <BaseTemplate headerOptions={{ title: 'Games', back: true }}>
      <GamePage url={route.params?.url} />
    </BaseTemplate>
  )
}
