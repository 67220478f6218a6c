/** What a remote operation hands back: a `Success` or a `Failure`, told apart with `instanceof`. */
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
  /** Meant for the user, where one is known. */
  readonly message?: string
  readonly error?: unknown
  readonly stackTrace?: string

  constructor(fields: { message?: string; error?: unknown; stackTrace?: string } = {}) {
    this.message = fields.message
    this.error = fields.error
    this.stackTrace = fields.stackTrace
  }

  /** The failure itself when one was thrown, else one that holds what was thrown. */
  static from(error: unknown): Failure {
    if (error instanceof Failure) return error
    return new Failure({ error, stackTrace: error instanceof Error ? error.stack : undefined })
  }

  toString(): string {
    return `Failure{message: ${this.message ?? null}, error: ${this.error ?? null}, stackTrace: ${this.stackTrace ?? null}}`
  }
}

/** The data of a success; a failure is thrown, for code that goes on only with the data. */
export function dataOrThrow<T>(result: Result<T>): T {
  if (result instanceof Failure) throw result
  return result.data
}
