import type { IDispose } from '#/framework/vq/dispose.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'

class Lifetime implements IDispose {
  private readonly end = new AbortController()
  readonly signal = this.end.signal

  dispose(): void {
    this.end.abort()
  }
}

/** A signal that is aborted when the view is unmounted. It ends requests that only this view needs. */
export const useUnmountSignal = (): AbortSignal => useBloc(() => new Lifetime()).signal
