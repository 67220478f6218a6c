import type { Key, ReactNode } from 'react'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './sold_list.module.css'

export interface Sold {
  /** No longer on sale: the match has been played. */
  readonly isHistory: boolean
}

interface Props<T extends Sold> {
  /** What is on sale comes first. */
  items: readonly T[]
  itemKey: (item: T) => Key
  estimateHeight: (item: T) => number
  titles: { readonly onSale: string; readonly history: string }
  /** With the first item below the title. */
  onTitleTap?: (first: T) => void
  /** The tip came true: a mark stands over what is no longer on sale, unless the items say so themselves. */
  isWin?: (item: T) => boolean | undefined
  children: (item: T) => ReactNode
}

/** What an author has on sale, and what became of his earlier tips. */
export function SoldList<T extends Sold>({
  items,
  itemKey,
  estimateHeight,
  titles,
  onTitleTap,
  isWin,
  children,
}: Props<T>) {
  return (
    <VirtualList items={items} itemKey={itemKey} estimateHeight={estimateHeight} hasDividers>
      {(item, index) => {
        const title = item.isHistory ? titles.history : titles.onSale
        return (
          <>
            {items[index - 1]?.isHistory !== item.isHistory && (
              <div className={item.isHistory ? undefined : styles.onSale}>
                <SectionHeader look="band">
                  {onTitleTap ? (
                    <button type="button" className={styles.title} onClick={() => onTitleTap(item)}>
                      {title}
                    </button>
                  ) : (
                    title
                  )}
                </SectionHeader>
              </div>
            )}
            <div className={styles.item}>
              {children(item)}
              {item.isHistory && isWin?.(item) && <WinMark />}
            </div>
          </>
        )
      }}
    </VirtualList>
  )
}

/** The tip came true: a stamp at the corner of what it stands in, which is positioned. */
export const WinMark = () => (
  <svg className={styles.mark} viewBox="0 0 48 48" fill="none" stroke="currentcolor" aria-hidden>
    <circle cx={24} cy={24} r={21} strokeWidth={2} />
    <circle cx={24} cy={24} r={17} strokeDasharray="3 2" />
    <path d="M15 25l6 6 12-13" strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" />
  </svg>
)
