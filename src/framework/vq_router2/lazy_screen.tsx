import {
  type ComponentType,
  createContext,
  type FunctionComponent,
  type ReactNode,
  Suspense,
  use,
  useCallback,
  useContext,
  useState,
} from 'react'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { serverInTime } from '#/platform/in_time.ts'

/** The screen's code could not be loaded. It is asked for again after `forget`. */
export class ScreenLoadError extends Error {
  readonly forget: () => void

  constructor(cause: unknown, forget: () => void) {
    super('A screen could not be loaded', { cause })
    this.forget = forget
  }
}

const RedrawContext = createContext(() => {})

interface Props {
  /** Stands in while a screen inside loads. */
  fallback?: ReactNode
  children: ReactNode
}

/**
 * Every lazy screen stands in one. With a bare `Suspense`, React shows no screen until the fallback has been there for
 * 300 ms, and what changes meanwhile makes it begin the screen again, with all its requests.
 */
export function LoadingBoundary({ fallback, children }: Props) {
  // A state of its own can't be set before the boundary has mounted, which a fast load doesn't wait for.
  const [loads] = useState(() => new ValueSubject(0))
  useSubject(loads)
  const redraw = useCallback(() => loads.next(loads.value + 1), [loads])
  return (
    <RedrawContext value={redraw}>
      <Suspense fallback={fallback}>{children}</Suspense>
    </RedrawContext>
  )
}

const preloads = new WeakMap<object, () => Promise<unknown>>()

/** Brings the code of a screen that may be opened next. When that fails, opening the screen tries again. */
export const preloadScreen = async <P,>(Screen: ComponentType<P>): Promise<void> => {
  await preloads.get(Screen)?.()
}

/**
 * A screen that is loaded when it is first drawn:
 * `const LoginPage = lazyScreen(() => import('./view/login_page.tsx').then((file) => file.LoginPage))`.
 */
export function lazyScreen<P extends object>(load: () => Promise<ComponentType<P>>): FunctionComponent<P> {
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
  function LazyScreen(props: P) {
    const redraw = useContext(RedrawContext)
    loading ??= start()
    // React notes this on a promise by itself, but only after it has shown the fallback for 300 ms.
    if (Screen) Object.assign(loading, { status: 'fulfilled' })
    else loading.then(redraw, redraw)
    use(loading)
    return Screen && <Screen {...props} />
  }
  preloads.set(LazyScreen, () => {
    loading ??= start()
    return loading.catch((error: ScreenLoadError) => error.forget())
  })
  return LazyScreen
}
