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
 * False while another page or tab covers this view, or its section is folded: its timers and requests have to rest. A
 * sheet or dialog covers nothing.
 */
export const useIsPageVisible = (): boolean => useContext(VisibleContext)

/** False while anything lies over this view that takes its taps: also a sheet, a dialog or a spinner. */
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
 * Closes the page or layer that this view stands in, with a result. Unlike `pop` it can't close another one when an
 * answer comes late, nor two for a double tap.
 */
export function useClose<R = void>(): CloseLayer<R> {
  const router = useRouter()
  const entry = useEntry()
  return useCallback((result) => router.close(entry, result), [router, entry])
}

/**
 * While active, `onBack` runs in place of closing this view's page or layer: to fold a panel, to ask before a text is
 * lost. Of several the one that became active last.
 */
export function useBackHandler(isActive: boolean, onBack: () => void): void {
  const entry = useEntry()
  const press = useEffectEvent(onBack)
  useEffect(() => (isActive ? entry.onBack(() => press()) : undefined), [entry, isActive])
}
