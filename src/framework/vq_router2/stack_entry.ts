let lastId = 0

/** A page or layer. When it is closed, the code that has opened it gets the result. */
export abstract class StackEntry<T = unknown> {
  /** A later entry has a greater number. */
  readonly id = ++lastId
  readonly result: Promise<T | undefined>
  /** Whether it covers everything below and moves like a page. */
  abstract readonly isPage: boolean
  /** Whether it keeps taps and "back" from everything below. */
  abstract readonly isModal: boolean
  isUnseen = false
  private backHandlers: readonly (() => void)[] = []
  private complete!: (result?: T) => void

  constructor() {
    this.result = new Promise((resolve) => {
      this.complete = resolve
    })
  }

  /** Adds a handler for "back", which then doesn't close the entry. Only the newest handler is called. */
  onBack(handler: () => void): () => void {
    this.backHandlers = [...this.backHandlers, handler]
    return () => {
      this.backHandlers = this.backHandlers.filter((other) => other !== handler)
    }
  }

  /** Gives a press of "back" to the newest handler. Gives false if there is none. */
  handleBack(): boolean {
    const newest = this.backHandlers.at(-1)
    newest?.()
    return newest !== undefined
  }

  /** Publishes the result. Only the router may call this, when it closes the entry. */
  didComplete(result?: T): void {
    this.complete(result)
  }
}
