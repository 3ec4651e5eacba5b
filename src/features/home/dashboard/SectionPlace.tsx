import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { Boundary } from '@/ui/fallbacks/Boundary'

/** Room that is kept for a section until somebody comes near. */
const ROOM = 240

interface SectionPlaceProps {
  /** So far down the page everything is wanted. */
  reach: number
  /** Wanted from the first moment on. */
  isFirst: boolean
  children: ReactNode
}

/** A section of the home page; one further down is only built, and its data asked for, when somebody comes near. */
export function SectionPlace({ reach, isFirst, children }: SectionPlaceProps) {
  const [top, setTop] = useState(Number.POSITIVE_INFINITY)
  const [isWanted, setWanted] = useState(isFirst)
  if (!isWanted && (isFirst || top < reach)) setWanted(true)

  if (isWanted) return <Boundary>{children}</Boundary>
  return <View style={{ height: ROOM }} onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)} />
}
