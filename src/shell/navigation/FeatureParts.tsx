import { useAtomValue } from 'jotai'
import { useSyncExternalStore } from 'react'
import { isProtectedRouteAtom } from '@/data/navigation/atoms'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import { screensOf } from '@/shell/navigation/loaders'
import { Boundary } from '@/ui/fallbacks/Boundary'

/**
 * What a feature shows over every page: an export of its `screens/index.ts`, named here with one of its routes. It comes
 * with the feature's download, which is fetched ahead, and never delays a page.
 */
const PARTS = [{ route: 'Services', name: 'ServicesContainer' }]

/** Only for signed-in people, on pages that need them. */
export function FeatureParts() {
  const { isLogin } = useAuthRedux()
  const isProtected = useAtomValue(isProtectedRouteAtom)
  if (!isLogin || !isProtected) return null
  return PARTS.map((part) => <FeaturePart key={part.name} {...part} />)
}

/** Such an export of a feature's `screens/index.ts`, as soon as its download is there. */
export function FeaturePart({ route, name }: (typeof PARTS)[number]) {
  const feature = screensOf(route)
  const Part = useSyncExternalStore(feature.subscribe, feature.peek)?.[name]
  return Part ? (
    <Boundary>
      <Part />
    </Boundary>
  ) : null
}
