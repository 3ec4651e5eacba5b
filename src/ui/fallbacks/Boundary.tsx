import { NavigationRouteContext } from '@react-navigation/native'
import { Component, type ContextType, type ErrorInfo, type ReactNode } from 'react'
import { reportFault } from '@/device/reports/faults'
import { consoleWarn } from '@/device/reports/log'

interface BoundaryProps {
  children: ReactNode
  /** Stands in for what broke, with the way to draw it once more. Without it the place stays empty. */
  fallback?: (retry: () => void) => ReactNode
}

/** What breaks while drawing takes nothing around it along. React offers this to classes only. */
export class Boundary extends Component<BoundaryProps> {
  static contextType = NavigationRouteContext
  state = { broken: false }

  static getDerivedStateFromError() {
    return { broken: true }
  }

  componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    consoleWarn('A part of the page broke', error, componentStack)
    const page = this.context as ContextType<typeof NavigationRouteContext>
    void reportFault(error, page?.name)
  }

  render() {
    if (!this.state.broken) return this.props.children
    return this.props.fallback?.(() => this.setState({ broken: false })) ?? null
  }
}

/**
 * For what breaks outside every page. React Native would end the app before anybody is told: thrown where nothing catches
 * it, it goes the way of every other fault.
 */
export class LastBoundary extends Boundary {
  componentDidCatch(error: unknown) {
    setTimeout(() => {
      throw error
    })
  }
}
