import { type ComponentType, use } from 'react'
import { serverInTime } from '#/platform/in_time.ts'

/** The screen's code could not be loaded. It is asked for again after `forget`. */
export class ScreenLoadError extends Error {
  readonly forget: () => void

  constructor(cause: unknown, forget: () => void) {
    super('A screen could not be loaded', { cause })
    this.forget = forget
  }
}

/**
 * A screen that is loaded when it is first drawn:
 * `const LoginPage = lazyScreen(() => import('./view/login_page.tsx').then((file) => file.LoginPage))`.
 */
export function lazyScreen<P extends object>(load: () => Promise<ComponentType<P>>): ComponentType<P> {
  let Screen: ComponentType<P> | undefined
  let loading: Promise<void> | undefined

  async function start() {
    try {
      Screen = await serverInTime(load())
    } catch (error) {
      throw new ScreenLoadError(error, () => {
        loading = undefined
      })
    }
  }

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, when its module loads.
  return function LazyScreen(props: P) {
    loading ??= start()
    use(loading)
    return Screen && <Screen {...props} />
  }
}
