import { Component, type ErrorInfo, type ReactNode } from 'react'
import { Notice } from '@/shell/navigation/Notice'

/** A screen that breaks while drawing takes nothing else with it. React offers this to classes only. */
export class ScreenBoundary extends Component<{ children: ReactNode; onError?: (error: Error) => void }> {
  state = { broken: false }

  static getDerivedStateFromError() {
    return { broken: true }
  }

  componentDidCatch(error: Error, _info: ErrorInfo) {
    this.props.onError?.(error)
  }

  render() {
    if (!this.state.broken) return this.props.children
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
