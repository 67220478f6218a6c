import { Observable, type Subscriber } from 'rxjs'

/**
 * Tells its listeners in a microtask, in the order of the calls. So a caller can set the user, then the token, and
 * every listener of the new user already finds the token.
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

  /** Grows with every value, so that a view also notices an object that was changed in place. */
  get count(): number {
    return this.emissions
  }

  get closed(): boolean {
    return this.isClosed
  }

  get hasListeners(): boolean {
    return this.listeners.size > 0
  }

  /** After `close` this does nothing: a late answer for a page that has gone harms nobody. */
  next(value: T): void {
    if (this.isClosed) return
    this.emissions++
    this.hold(value)
    // Whoever subscribes from now on hears the value by replay, and must not hear it twice.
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

  /** Nothing before the first value. */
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

/** Holds its latest value and hands it to every new listener. It may start without one. */
export type ValueSubject<T> = HoldingSubject<T>

/** A subject that was made with a value, so that it always has one. */
export interface SeededSubject<T> extends ValueSubject<T> {
  readonly value: T
}

export const ValueSubject = HoldingSubject as {
  new <T>(): ValueSubject<T>
  /** `onNext` is called within `next`: for an owner that keeps something else in step with the value. */
  new <T>(value: T, onNext?: () => void): SeededSubject<T>
}

/** Passes on events; a listener hears those that come after it. */
export class EventSubject<T = void> extends DeferredSubject<T> {
  protected hold(): void {}
  protected replay(): void {}
}
