import { useCallback, useSyncExternalStore } from 'react'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import type { RowStore } from '#/match/live/row_store.ts'

const rest = () => () => {}

/**
 * Returns what the row of a match shows. The view is drawn again only when that changes, and not while another page
 * covers it.
 */
export function useRow<Row extends object>(store: RowStore<Row>, matchId: number): Row {
  const subscribe = useCallback((wake: () => void) => store.subscribe(matchId, wake), [store, matchId])
  return useSyncExternalStore(useIsPageVisible() ? subscribe : rest, () => store.getRow(matchId))
}
