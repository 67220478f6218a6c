let lastId = 0

/** Something that lies on the screen until it is closed, and then gives its result to whoever opened it. */
export abstract class StackEntry<T = unknown> {
  /** Grows from entry to entry. */
  readonly id = ++lastId
  readonly result: Promise<T | undefined>
  /** Covers what lies below and moves like a page. */
  abstract readonly isPage: boolean
  /** Keeps taps and "back" from what lies below. */
  abstract readonly isModal: boolean
  isUnseen = false
  private backHandlers: readonly (() => void)[] = []
  private complete!: (result?: T) => void

  constructor() {
    this.result = new Promise((resolve) => {
      this.complete = resolve
    })
  }

  /** Until it is stopped, `handler` takes a press of "back" in place of closing, unless a newer one does. */
  onBack(handler: () => void): () => void {
    this.backHandlers = [...this.backHandlers, handler]
    return () => {
      this.backHandlers = this.backHandlers.filter((other) => other !== handler)
    }
  }

  /** True when a handler took the press. */
  handleBack(): boolean {
    const newest = this.backHandlers.at(-1)
    newest?.()
    return newest !== undefined
  }

  /** For the stack alone, when the entry leaves it. */
  didComplete(result?: T): void {
    this.complete(result)
  }
}
