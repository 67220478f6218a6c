import { useCallback, useSyncExternalStore } from 'react'
import type { RowStore } from '#/core/live/row_store.ts'

/** What the row of a match shows; the view draws again only when that changes. */
export function useRow<Row extends object>(store: RowStore<Row>, matchId: number): Row {
  const subscribe = useCallback((wake: () => void) => store.subscribe(matchId, wake), [store, matchId])
  return useSyncExternalStore(subscribe, () => store.getRow(matchId))
}
