import type { Key, ReactNode, Ref } from 'react'
import { LazyIndexedStack } from '#/ui/view_kit/list/lazy_indexed_stack.tsx'
import styles from './multipage_container.module.css'

export type MultipageContainerStyle = 'largen' | 'arcIndicator'

interface Props<K> {
  /** Takes the element that contains the titles. */
  titles?: Ref<HTMLDivElement>
  /** The chosen title is larger. With `arcIndicator` it also has an arc below it. */
  look: MultipageContainerStyle
  pages: readonly K[]
  /** The page in sight. If it isn't among the pages, none is shown. */
  value: K | undefined
  /** Called for every tap, even on the title of the present page. */
  onTap: (page: K) => void
  titleBuilder: (page: K) => string
  children: (page: K) => ReactNode
}

/** Several whole pages. Their titles stand side by side at the place of the app bar's title. */
export function MultipageContainer<K extends Key>(props: Props<K>) {
  const { look, pages, value, onTap, titleBuilder, children } = props
  return (
    <div className={styles.container}>
      <LazyIndexedStack pages={pages} value={value}>
        {children}
      </LazyIndexedStack>
      <div
        ref={props.titles}
        role="tablist"
        className={`${styles.titles} ${look === 'arcIndicator' ? styles.arcIndicator : ''}`}
      >
        {pages.map((page) => (
          <button
            key={page}
            type="button"
            role="tab"
            className={styles.title}
            aria-selected={page === value}
            onClick={() => onTap(page)}
          >
            {titleBuilder(page)}
            {look === 'arcIndicator' && page === value && <Arc />}
          </button>
        ))}
      </div>
    </div>
  )
}

function Arc() {
  return (
    <svg className={styles.arc} width={16} height={5} viewBox="0 0 16 5" aria-hidden>
      <path d="M1.5 1q6.5 4.5 13 0" fill="none" stroke="currentcolor" strokeWidth={2} strokeLinecap="round" />
    </svg>
  )
}
