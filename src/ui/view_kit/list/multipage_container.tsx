import type { Key, ReactNode, Ref } from 'react'
import { LazyIndexedStack } from '#/ui/view_kit/list/lazy_indexed_stack.tsx'
import styles from './multipage_container.module.css'

export type MultipageContainerStyle = 'largen' | 'arcIndicator'

interface Props<K> {
  /** Their row. */
  titles?: Ref<HTMLDivElement>
  /** The chosen title is larger, or has an arc under it as well. */
  look: MultipageContainerStyle
  pages: readonly K[]
  /** Which of them is shown; none when it isn't among them. */
  value: K | undefined
  /** Hears of every tap, also on the title of the page that is shown. */
  onTap: (page: K) => void
  titleBuilder: (page: K) => string
  children: (page: K) => ReactNode
}

/** Whole pages with their titles side by side where the app bar's title would stand. */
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
