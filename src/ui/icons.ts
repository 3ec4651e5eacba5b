import type { ComponentType } from 'react'

export type IconDrawing = { Icon: ComponentType<{ size?: number; color?: string }>; size: number; color: string }

export const icons: Record<string, IconDrawing | undefined> = {}
