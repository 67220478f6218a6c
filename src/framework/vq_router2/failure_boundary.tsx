import { Component, type ReactNode } from 'react'
import { ScreenLoadError } from '#/framework/vq_router2/lazy_screen.tsx'

interface Props {
  children: ReactNode
  /** Makes the message that is shown in place of the failed children. `retry` tries them again. */
  failure: (retry: () => void) => ReactNode
}

/** Catches the errors of a screen, so that all other screens go on working. */
export class FailureBoundary extends Component<Props, { error?: unknown }> {
  override state: { error?: unknown } = {}

  static getDerivedStateFromError(error: unknown) {
    return { error }
  }

  /** If code could not be loaded, tries again when the network is back. Opening the page anew also tries again. */
  override componentDidCatch(error: unknown) {
    if (!(error instanceof ScreenLoadError)) return
    error.forget()
    window.addEventListener('online', this.retry, { once: true })
  }

  override componentWillUnmount() {
    window.removeEventListener('online', this.retry)
  }

  private retry = () => this.setState({ error: undefined })

  override render() {
    return this.state.error === undefined ? this.props.children : this.props.failure(this.retry)
  }
}
