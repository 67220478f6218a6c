import { Observable, type Subscriber } from 'rxjs'

/**
 * Calls its listeners in a microtask, so after the current code has finished. For example, code can first set the user
 * and then the token. Listeners that hear of the new user already find the token.
 */
abstract class DeferredSubject<T> extends Observable<T> {
  private listeners = new Set<Subscriber<T>>()
  private isClosed = false
  private emissions = 0

  constructor() {
    super((listener) => {
      this.replay(listener)
      if (this.isClosed) {
        queueMicrotask(() => listener.complete())
        return
      }
      this.listeners.add(listener)
      return () => this.listeners.delete(listener)
    })
  }

  /**
   * The number of values so far. By this, a view also notices when the same object is published again after a change.
   */
  get count(): number {
    return this.emissions
  }

  get closed(): boolean {
    return this.isClosed
  }

  get hasListeners(): boolean {
    return this.listeners.size > 0
  }

  /** Publishes a value. Has no effect after `close`, so an answer may come after its page has closed. */
  next(value: T): void {
    if (this.isClosed) return
    this.emissions++
    this.hold(value)
    // Later listeners get this value when they subscribe. They must not hear it a second time here.
    const listeners = [...this.listeners]
    queueMicrotask(() => {
      for (const listener of listeners) listener.next(value)
    })
  }

  close(): void {
    if (this.isClosed) return
    this.isClosed = true
    const listeners = [...this.listeners]
    this.listeners.clear()
    queueMicrotask(() => {
      for (const listener of listeners) listener.complete()
    })
  }

  protected abstract hold(value: T): void
  protected abstract replay(listener: Subscriber<T>): void
}

class HoldingSubject<T> extends DeferredSubject<T> {
  private held: { value: T } | undefined
  private readonly onNext: (() => void) | undefined

  constructor(...start: [] | [value: T, onNext?: () => void]) {
    super()
    if (start.length > 0) this.held = { value: start[0] as T }
    this.onNext = start[1]
  }

  get hasValue(): boolean {
    return this.held !== undefined
  }

  /** The latest value, if there has been one. */
  get value(): T | undefined {
    return this.held?.value
  }

  override next(value: T): void {
    super.next(value)
    this.onNext?.()
  }

  protected hold(value: T): void {
    this.held = { value }
  }

  protected replay(listener: Subscriber<T>): void {
    const held = this.held
    if (held) queueMicrotask(() => listener.next(held.value))
  }
}

/** Keeps its latest value and passes it to each new listener. At first it may have no value. */
export type ValueSubject<T> = HoldingSubject<T>

/** A subject that has a value from the beginning. */
export interface SeededSubject<T> extends ValueSubject<T> {
  readonly value: T
}

export const ValueSubject = HoldingSubject as {
  new <T>(): ValueSubject<T>
  /** `next` calls `onNext` at once. There, the owner can update something that depends on the value. */
  new <T>(value: T, onNext?: () => void): SeededSubject<T>
}

/** Publishes events. A new listener doesn't hear earlier ones. */
export class EventSubject<T = void> extends DeferredSubject<T> {
  protected hold(): void {}
  protected replay(): void {}
}
