import { Component, type ErrorInfo, type ReactNode } from 'react'
import { consoleWarn } from '@/device/log'
import { Notice } from '@/shell/navigation/Notice'

/** A screen that breaks while drawing takes nothing else with it. React offers this to classes only. */
export class ScreenBoundary extends Component<{ children: ReactNode; silent?: boolean }> {
  state = { broken: false }

  static getDerivedStateFromError() {
    return { broken: true }
  }

  componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    consoleWarn('A screen broke', error, componentStack)
  }

  render() {
    if (!this.state.broken) return this.props.children
    if (this.props.silent) return null
    return (
      <Notice
        imgName="iconFail"
        title="Ada yang tidak beres"
        text="Halaman ini tidak bisa ditampilkan. Coba buka sekali lagi."
        action="Coba Lagi"
        onPress={() => this.setState({ broken: false })}
      />
    )
  }
}
