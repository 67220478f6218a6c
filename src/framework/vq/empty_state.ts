/** What a view shows: its content, or something in its place. */
export type EmptyState<T = unknown> = HasContent<T> | EmptyLoading | EmptyFailure | Empty

export class HasContent<T> {
  readonly value: T

  constructor(value: T) {
    this.value = value
  }
}

/** Its kinds have the same shape: `kind` keeps them apart for the compiler. */
abstract class WithoutContent {
  /** Shown in place of the view's own wording. */
  readonly text?: string

  constructor(text?: string) {
    this.text = text
  }
}

export class EmptyLoading extends WithoutContent {
  readonly kind = 'EmptyLoading'
}

export class EmptyFailure extends WithoutContent {
  readonly kind = 'EmptyFailure'
  /** What the load has failed with, where it is known. It tells whether asking again may help. */
  readonly error?: unknown

  constructor(text?: string, error?: unknown) {
    super(text)
    this.error = error
  }
}

export class Empty extends WithoutContent {
  readonly kind = 'Empty'
}
