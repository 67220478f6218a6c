import type { Key, ReactNode } from 'react'
import { LazyPane } from '#/ui/view_kit/list/lazy_pane.tsx'
import styles from './lazy_indexed_stack.module.css'

interface Props<K> {
  pages: readonly K[]
  /** The page in sight. If it isn't among the pages, none is shown. */
  value: K | undefined
  children: (page: K) => ReactNode
}

/**
 * Fills its parent with one of several pages. A page is built when it is first shown. After that it stays mounted and
 * keeps its state.
 */
export function LazyIndexedStack<K extends Key>({ pages, value, children }: Props<K>) {
  return (
    <div className={styles.stack}>
      {pages.map((page) => {
        const isShown = page === value
        return (
          <div key={page} className={styles.pane} data-hidden={!isShown || undefined} inert={!isShown}>
            <LazyPane id={page} build={children} isChosen={isShown} isInView={isShown} isKept />
          </div>
        )
      })}
    </div>
  )
}
