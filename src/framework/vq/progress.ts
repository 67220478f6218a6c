import type { Result } from '#/framework/vq/result.ts'

/** The state of a load: running, or ended with a result. */
export type Progress<T> = InProgress | Complete<T>

export class InProgress {
  readonly kind = 'InProgress'
}

export class Complete<T> {
  readonly kind = 'Complete'
  readonly result: Result<T>

  constructor(result: Result<T>) {
    this.result = result
  }
}
