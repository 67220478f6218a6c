/** The result of a remote operation. Use `instanceof` to tell a `Success` from a `Failure`. */
export type Result<T = void> = Success<T> | Failure

export class Success<T = void> {
  readonly data: T
  readonly message?: string

  constructor(data?: T, message?: string) {
    this.data = data as T
    this.message = message
  }

  toString(): string {
    return `Success{data: ${this.data ?? null}, message: ${this.message ?? null}}`
  }
}

export class Failure {
  /** A text for the user. Not all failures have one. */
  readonly message?: string
  readonly error?: unknown
  readonly stackTrace?: string

  constructor(fields: { message?: string; error?: unknown; stackTrace?: string } = {}) {
    this.message = fields.message
    this.error = fields.error
    this.stackTrace = fields.stackTrace
  }

  /** Turns a thrown value into a failure, unless it already is one. */
  static from(error: unknown): Failure {
    if (error instanceof Failure) return error
    return new Failure({ error, stackTrace: error instanceof Error ? error.stack : undefined })
  }

  toString(): string {
    return `Failure{message: ${this.message ?? null}, error: ${this.error ?? null}, stackTrace: ${this.stackTrace ?? null}}`
  }
}

/** Returns the data of a success, and throws a failure. */
export function dataOrThrow<T>(result: Result<T>): T {
  if (result instanceof Failure) throw result
  return result.data
}
