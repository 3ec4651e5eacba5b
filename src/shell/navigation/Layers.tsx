import type { NavigationRoute, ParamListBase } from '@react-navigation/native'
import { type ReactNode, use, useEffect, useState } from 'react'
import type { ScreenProps } from '@/data/navigation/feature'
import { toFront, useAppSelector } from '@/data/store'
import { LayerContext } from '@/data/store/layers'

/** One open page, as the navigator knows it. */
export type Page = NavigationRoute<ParamListBase, string> & Pick<ScreenProps['route'], 'layer'>

export const layerOf = (page?: Page) => page?.layer ?? ''

/**
 * Tells the store which layer is in front. It stands before the pages, so that its effect runs between theirs: what a page
 * does as it closes still belongs to its own layer, and what the next one does on arrival to that one.
 */
export function FrontLayer({ pages }: { pages: Page[] }) {
  useEffect(() => toFront(layerOf(pages.at(-1)), pages.map(layerOf)), [pages])
  return null
}

/** Around each page. It is drawn from the moment on that its layer is in front, and so begins with that one's work. */
export function PageLayer({ layer, children }: { layer?: string; children: ReactNode }) {
  // A tab belongs to the layer of the dashboard.
  const around = use(LayerContext)
  const own = layer ?? around ?? ''
  const isInFront = useAppSelector(({ layers }) => layers.front === own)
  const [wasInFront, setWasInFront] = useState(isInFront)
  if (isInFront && !wasInFront) setWasInFront(true)
  return wasInFront ? <LayerContext value={own}>{children}</LayerContext> : null
}
