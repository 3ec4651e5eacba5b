import { onlineManager } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { Image, type ImageErrorEvent, type ImageProps, Platform, StyleSheet, View } from 'react-native'
import { spokenLabel } from '@/ui/kit/labels'
import { sheetOf } from '@/ui/kit/look'

/** What only the platform's own component can do. */
const SPECIAL = ['tintColor', 'blurRadius', 'defaultSource', 'onLoad', 'onLoadStart', 'onLoadEnd', 'ref'] as const
const FIT = { cover: 'cover', contain: 'contain', stretch: 'fill' } as const

/** A picture that got lost with the network comes back with it. */
function comeBack(picture: HTMLImageElement) {
  const tryAgain = () => {
    if (!picture.style.opacity) return
    picture.style.opacity = ''
    // biome-ignore lint/correctness/noSelfAssign: this is how a picture is asked for anew
    picture.src = picture.src
  }
  globalThis.addEventListener('online', tryAgain)
  return () => globalThis.removeEventListener('online', tryAgain)
}

/** Android asks for a picture once. One that got lost with the network is drawn anew when that is back. */
function AndroidPicture({ onError, ...props }: ImageProps) {
  const [isLost, setLost] = useState(false)
  useEffect(() => (isLost ? onlineManager.subscribe((isOnline) => isOnline && setLost(false)) : undefined), [isLost])
  const lose = (event: ImageErrorEvent) => {
    setLost(true)
    onError?.(event)
  }
  return <Image {...props} key={String(isLost)} onError={lose} />
}

/**
 * A picture. In the browser the platform's own component loads it once before it is drawn, and draws it twice: a page
 * with many of them opens late. Where nothing special is asked the browser's picture does.
 */
export function Picture(props: ImageProps) {
  const { source, resizeMode, style, alt, accessibilityLabel: _label, 'aria-label': name, onError, ...box } = props
  const label = spokenLabel(props)
  const look = StyleSheet.flatten(style) ?? {}
  const fit = FIT[(resizeMode ?? look.resizeMode ?? 'cover') as keyof typeof FIT]
  const { uri, width, height } = (typeof source === 'object' && !Array.isArray(source) && source) || {}
  const isPlain = uri && fit && !uri.startsWith('data:') && !look.tintColor && !look.shadowColor
  if (Platform.OS !== 'web' && uri) return <AndroidPicture {...props} accessibilityLabel={label} />
  if (!isPlain || SPECIAL.some((ability) => ability in props)) return <Image {...props} accessibilityLabel={label} />

  return (
    <View {...box} style={[styles.box, width || height ? sheetOf({ width, height }) : null, style]}>
      <img
        key={uri}
        ref={comeBack}
        alt={name ?? label ?? alt ?? ''}
        src={uri}
        draggable={false}
        onError={({ currentTarget }) => {
          // A browser draws a torn page where it finds no picture.
          currentTarget.style.opacity = '0'
          onError?.({ nativeEvent: { error: uri } } as never)
        }}
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit }}
      />
    </View>
  )
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } })
