import { Component, type ReactNode } from 'react'
import { ScreenLoadError } from '#/framework/vq_router2/lazy_screen.tsx'

interface Props {
  children: ReactNode
  /** Stands in for what could not be loaded or drawn, until `retry` works. */
  failure: (retry: () => void) => ReactNode
}

/** A screen that breaks takes no other with it. */
export class FailureBoundary extends Component<Props, { error?: unknown }> {
  override state: { error?: unknown } = {}

  static getDerivedStateFromError(error: unknown) {
    return { error }
  }

  /** What could not be loaded is asked for again by a page that is opened anew, and once the network is back. */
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
