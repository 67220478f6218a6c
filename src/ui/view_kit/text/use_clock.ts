import { useSyncExternalStore } from 'react'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'

const listeners = new Set<() => void>()
let timer: ReturnType<typeof setTimeout> | undefined

function tick() {
  // For all that blinks: a style sheet shows and hides it.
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

/** A text that depends on the time. It is read every second, and the view draws again only when it has changed. */
export const useClock = <T extends string | number>(read: () => T): T =>
  useSyncExternalStore(useIsPageVisible() ? listen : rest, read)
