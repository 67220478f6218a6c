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
 * One that `load` gives at once shows at once. React holds back for 300 ms whatever has waited even for a moment, and
 * may begin it twice meanwhile, with all its requests.
 */
export function lazyScreen<P extends object>(
  load: () => Promise<ComponentType<P>> | ComponentType<P>,
): ComponentType<P> {
  let Screen: ComponentType<P> | undefined
  let loading: Promise<void> | undefined

  async function waitFor(screen: Promise<ComponentType<P>>) {
    try {
      Screen = await serverInTime(screen)
    } catch (error) {
      throw new ScreenLoadError(error, () => {
        loading = undefined
      })
    }
  }

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, when its module loads.
  return function LazyScreen(props: P) {
    if (!Screen && !loading) {
      const screen = load()
      if (screen instanceof Promise) loading = waitFor(screen)
      else Screen = screen
    }
    if (!Screen) use(loading!)
    return Screen && <Screen {...props} />
  }
}
