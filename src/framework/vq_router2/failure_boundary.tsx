import { Component, type ReactNode } from 'react'
import { GrowingPauses } from '#/framework/vq/growing_pauses.ts'
import { ScreenLoadError } from '#/framework/vq_router2/lazy_screen.tsx'

interface Props {
  children: ReactNode
  /** Makes the message that is shown in place of the failed children. `retry` tries them again. */
  failure: (retry: () => void) => ReactNode
}

/** Catches the errors of a screen, so that all other screens go on working. */
export class FailureBoundary extends Component<Props, { error?: unknown }> {
  override state: { error?: unknown } = {}
  private stopLoading = () => {}

  static getDerivedStateFromError(error: unknown) {
    return { error }
  }

  /**
   * If code could not be loaded, loads it until it comes, and draws the screen only then. Opening the page anew also
   * tries again.
   */
  override componentDidCatch(error: unknown) {
    if (!(error instanceof ScreenLoadError)) return
    error.forget()
    this.stopLoading = new GrowingPauses().run(() => void error.loadAgain().then(this.retry, () => {}))
  }

  override componentWillUnmount() {
    this.stopLoading()
  }

  private retry = () => {
    this.stopLoading()
    this.setState({ error: undefined })
  }

  override render() {
    return this.state.error === undefined ? this.props.children : this.props.failure(this.retry)
  }
}
