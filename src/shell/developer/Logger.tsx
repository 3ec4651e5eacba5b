import { Suspense } from 'react'
import { useAppSelector } from '@/data/store'
import { lazyPart } from '@/device/system/lazyPart'

const LoggerOverlay = lazyPart(async () => ({ default: (await import('./LoggerOverlay')).LoggerOverlay }))

/** Nothing of the loggers is loaded before a developer has switched them on. */
export function Logger() {
  const isEnabled = useAppSelector(({ global }) => global.loggerEnabled)
  return isEnabled ? (
    <Suspense fallback={null}>
      <LoggerOverlay />
    </Suspense>
  ) : null
}
