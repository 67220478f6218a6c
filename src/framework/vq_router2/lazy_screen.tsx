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

/** The code of a screen could not be loaded. */
export class ScreenLoadError extends Error {
  /** After this, the next drawing loads the code again. */
  readonly forget: () => void
  /** Loads the code again without drawing the screen. Throws if that fails too. */
  readonly loadAgain: () => Promise<void>

  constructor(cause: unknown, forget: () => void, loadAgain: () => Promise<void>) {
    super('A screen could not be loaded', { cause })
    this.forget = forget
    this.loadAgain = loadAgain
  }
}

const RedrawContext = createContext(() => {})

interface Props {
  /** Shown while a screen inside loads. */
  fallback?: ReactNode
  children: ReactNode
}

/**
 * Has to be around each lazy screen, in place of React's `Suspense`. With `Suspense` alone, React shows the fallback
 * for at least 300 ms. Any change in that time makes it begin the screen anew, with all its requests.
 */
export function LoadingBoundary({ fallback, children }: Props) {
  // This is a subject and no React state, because the code may load before this component is mounted.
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

/** Loads the code of a screen that the user may open next. If that fails, opening the screen tries again. */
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
      throw new ScreenLoadError(error, forget, preload)
    }
  }

  function forget() {
    loading = undefined
  }

  async function preload() {
    loading ??= start()
    try {
      await loading
    } catch (error) {
      forget()
      throw error
    }
  }

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, when its module loads.
  function LazyScreen(props: P) {
    const redraw = useContext(RedrawContext)
    loading ??= start()
    // Tells React that the promise has ended. React finds out by itself, but only after 300 ms of the fallback.
    if (Screen) Object.assign(loading, { status: 'fulfilled' })
    else loading.then(redraw, redraw)
    use(loading)
    return Screen && <Screen {...props} />
  }
  preloads.set(LazyScreen, () => preload().catch(() => {}))
  return LazyScreen
}
