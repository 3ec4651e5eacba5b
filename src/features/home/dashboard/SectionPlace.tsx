import { type ComponentType, createElement, useState } from 'react'
import { View } from 'react-native'
import { type DashboardSectionEntry, sectionComponents } from './sections'

/** Room that is kept for a section until somebody comes near. */
const ROOM = 240

interface SectionPlaceProps {
  entry: DashboardSectionEntry
  /** So far down the page everything is wanted. */
  reach: number
  /** Wanted from the first moment on. */
  isFirst: boolean
}

/** A section of the home page; one further down is only built, and its data asked for, when somebody comes near. */
export function SectionPlace({ entry, reach, isFirst }: SectionPlaceProps) {
  const [top, setTop] = useState(Number.POSITIVE_INFINITY)
  const [isWanted, setWanted] = useState(isFirst)
  if (!isWanted && (isFirst || top < reach)) setWanted(true)

  const Section = sectionComponents[entry.key] as ComponentType<object> | undefined
  if (!Section) return null
  if (!isWanted) return <View style={{ height: ROOM }} onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)} />
  return createElement(Section, entry.props)
}
