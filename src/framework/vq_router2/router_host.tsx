import { useCallback, useEffect, useRef, useState } from 'react'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ArrangedEntry } from '#/framework/vq_router2/arrange.ts'
import { type HostSettings, HostSettingsContext } from '#/framework/vq_router2/entry_content.tsx'
import { EntryView, type ShownEntry } from '#/framework/vq_router2/entry_view.tsx'
import { router as appRouter, type KqRouterDelegate } from '#/framework/vq_router2/router_delegate.ts'
import type { StackEntry } from '#/framework/vq_router2/stack_entry.ts'
import { RouterContext } from '#/framework/vq_router2/use_router.ts'
import styles from './router_host.module.css'

const nothing: readonly ArrangedEntry[] = []

/** Draws the open pages and layers. The element around it needs a CSS position and a background. */
export function RouterHost({
  router = appRouter,
  ...settings
}: HostSettings & { router?: KqRouterDelegate }) {
  return (
    <RouterContext value={router}>
      <HostSettingsContext value={settings}>
        <Entries router={router} />
      </HostSettingsContext>
    </RouterContext>
  )
}

/**
 * This is separate from `RouterHost`, so that a navigation doesn't change the settings. Covered pages aren't redrawn.
 */
function Entries({ router }: { router: KqRouterDelegate }) {
  const [shown, forget] = useShownEntries(useSubject(router.screen))
  const host = useRef<HTMLDivElement>(null)
  useEffect(() => {
    const listen = ({ key, isComposing, target }: KeyboardEvent) => {
      // The phone's own dialogs over the app handle the key themselves.
      const isOurs = target === document.body || host.current!.contains(target as Node)
      // While the user composes Chinese characters, the key only cancels that.
      if (key === 'Escape' && !isComposing && isOurs) router.closeLayer()
    }
    addEventListener('keydown', listen)
    return () => removeEventListener('keydown', listen)
  }, [router])
  return (
    <div ref={host} className={styles.host}>
      {shown.map((entry) => (
        <EntryView key={entry.entry.id} {...entry} onGone={forget} />
      ))}
    </div>
  )
}

/** Returns everything that is open, and also what has closed but is still leaving the screen. */
function useShownEntries(placed: readonly ArrangedEntry[]) {
  const [state, setState] = useState({ placed: nothing, shown: [] as readonly ShownEntry[], lastStillId: 0 })
  if (state.placed !== placed) {
    // The first pages appear without an animation.
    const lastStillId = state.lastStillId || Math.max(0, ...placed.map(({ entry }) => entry.id))
    setState({ placed, shown: merge(state.shown, placed, lastStillId), lastStillId })
  }
  const forget = useCallback((gone: StackEntry) => {
    setState((state) => ({ ...state, shown: state.shown.filter(({ entry }) => entry !== gone) }))
  }, [])
  return [state.shown, forget] as const
}

/** Keeps everything in the order of opening. If an element moved in the DOM, its scroll positions would be lost. */
function merge(
  shown: readonly ShownEntry[],
  placed: readonly ArrangedEntry[],
  lastStillId: number,
): ShownEntry[] {
  const open = new Set(placed.map(({ entry }) => entry))
  const before = new Map(shown.map((place) => [place.entry, place]))
  const isStill = (entry: ArrangedEntry['entry']) => {
    const former = before.get(entry)
    return former ? former.isStill && !former.isBlocked : entry.id <= lastStillId
  }
  const leaving = shown
    .filter(({ entry }) => !open.has(entry))
    .map((gone) => ({
      ...gone,
      isLeaving: true,
      // A closed page that lies under a newer one stays in place and doesn't slide away.
      isCovered: gone.isCovered || placed.some(({ entry }) => entry.isPage && entry.id > gone.entry.id),
    }))
  const staying = placed.map((place, height) => ({
    ...place,
    height,
    isLeaving: false,
    isStill: isStill(place.entry),
  }))
  return [...leaving, ...staying].sort((a, b) => a.entry.id - b.entry.id)
}
