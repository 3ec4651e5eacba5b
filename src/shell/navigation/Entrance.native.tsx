import type { ReactNode } from 'react'

export const Entrance = ({ children }: { children: ReactNode }) => children
