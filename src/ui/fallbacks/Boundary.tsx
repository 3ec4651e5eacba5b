import { Component, type ErrorInfo, type ReactNode } from 'react'
import { consoleWarn } from '@/device/reports/log'

interface BoundaryProps {
  children: ReactNode
  /** Stands in for what broke, with the way to draw it once more. Without it the place stays empty. */
  fallback?: (retry: () => void) => ReactNode
}

/** What breaks while drawing takes nothing around it along. React offers this to classes only. */
export class Boundary extends Component<BoundaryProps> {
  state = { broken: false }

  static getDerivedStateFromError() {
    return { broken: true }
  }

  componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    consoleWarn('A part of the page broke', error, componentStack)
  }

  render() {
    if (!this.state.broken) return this.props.children
    return this.props.fallback?.(() => this.setState({ broken: false })) ?? null
  }
}
