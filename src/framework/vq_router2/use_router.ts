import { createContext, useCallback, useContext, useEffect, useEffectEvent } from 'react'
import { useSelected } from '#/framework/vq/use_subject.ts'
import type { CloseLayer } from '#/framework/vq_router2/layer.ts'
import { type KqRouterDelegate, router } from '#/framework/vq_router2/router_delegate.ts'
import type { StackEntry } from '#/framework/vq_router2/stack_entry.ts'

export const RouterContext = createContext<KqRouterDelegate>(router)
export const EntryContext = createContext<StackEntry | undefined>(undefined)
export const VisibleContext = createContext(true)

export const useRouter = (): KqRouterDelegate => useContext(RouterContext)

/**
 * Whether the view can be seen. It is false while another page or tab covers the view, or while its section is folded.
 * The view must then pause its timers and requests. A sheet or dialog over the view doesn't count.
 */
export const useIsPageVisible = (): boolean => useContext(VisibleContext)

/** Whether the view can be tapped. It is false while a page, sheet, dialog or spinner lies over it. */
export function useTakesTaps(): boolean {
  const entry = useContext(EntryContext)
  return useSelected(useRouter().screen, (screen) => !screen.some((it) => it.entry === entry && it.isBlocked))
}

function useEntry(): StackEntry {
  const entry = useContext(EntryContext)
  if (!entry) throw new Error('This view stands in no page')
  return entry
}

/**
 * Returns a function that closes the page or layer of this view, with a result. Unlike `pop`, it never closes another
 * page, for example after a late answer or a double tap.
 */
export function useClose<R = void>(): CloseLayer<R> {
  const router = useRouter()
  const entry = useEntry()
  return useCallback((result) => router.close(entry, result), [router, entry])
}

/**
 * Handles "back" in place of closing the page or layer of this view, for example to fold a panel or to ask before a
 * text is lost. If several views do so, only the one that became active last is called.
 */
export function useBackHandler(isActive: boolean, onBack: () => void): void {
  const entry = useEntry()
  const press = useEffectEvent(onBack)
  useEffect(() => (isActive ? entry.onBack(() => press()) : undefined), [entry, isActive])
}
