import { useCallback, useSyncExternalStore } from 'react'
import { Subscription } from 'rxjs'
import { ITimeService } from '#/core/contract/time_service.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'

const listeners = new Set<() => void>()
let timer: ReturnType<typeof setTimeout> | undefined

function tick() {
  // For everything that blinks: style sheets show it only in every other second.
  document.documentElement.toggleAttribute('data-odd-second')
  for (const listener of listeners) listener()
  timer = setTimeout(tick, 1000 - (Date.now() % 1000))
}

function listen(listener: () => void): () => void {
  listeners.add(listener)
  if (listeners.size === 1) tick()
  return () => {
    listeners.delete(listener)
    if (listeners.size === 0) clearTimeout(timer)
  }
}

const rest = () => () => {}

/**
 * Returns a value that depends on the servers' time, such as a countdown. It is computed every second, and whenever
 * `news` emits, but the view is only drawn again when it has changed.
 */
export function useClock<T extends string | number | undefined>(
  read: (now: Date) => T,
  news?: ValueSubject<unknown>,
): T {
  const time = useService(ITimeService)
  const subscribe = useCallback(
    (onChange: () => void) => {
      const subscription = new Subscription(listen(onChange))
      subscription.add(news?.subscribe(onChange))
      return () => subscription.unsubscribe()
    },
    [news],
  )
  return useSyncExternalStore(useIsPageVisible() ? subscribe : rest, () => read(time.now()))
}
