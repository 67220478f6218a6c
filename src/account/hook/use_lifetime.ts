import type { IDispose } from '#/framework/vq/dispose.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'

class Lifetime implements IDispose {
  private readonly end = new AbortController()
  readonly signal = this.end.signal

  dispose(): void {
    this.end.abort()
  }
}

/** Ends when the view has gone: for what nobody wants after that. */
export const useLifetime = (): AbortSignal => useBloc(() => new Lifetime()).signal
