/** What a view shows: its content, or a text or spinner in place of it. */
export type EmptyState<T = unknown> = HasContent<T> | EmptyLoading | EmptyFailure | Empty

export class HasContent<T> {
  readonly value: T

  constructor(value: T) {
    this.value = value
  }
}

/** The subclasses have the same fields. Without `kind`, TypeScript would take them for the same type. */
abstract class WithoutContent {
  /** A text to show instead of the view's usual one. */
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
  /** The error of the failed load, if known. It tells whether another try may help. */
  readonly error?: unknown

  constructor(text?: string, error?: unknown) {
    super(text)
    this.error = error
  }
}

export class Empty extends WithoutContent {
  readonly kind = 'Empty'
}
