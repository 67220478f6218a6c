import type { Key, ReactNode } from 'react'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './sale_list.module.css'

export interface SaleItem {
  /** The match has been played, so the item is no longer on sale. */
  readonly isHistory: boolean
}

interface Props<T extends SaleItem> {
  /** The items on sale must come first. */
  items: readonly T[]
  itemKey: (item: T) => Key
  estimateHeight: (item: T) => number
  titles: { readonly onSale: string; readonly history: string }
  /** Called with the first item below the title. */
  onTitleTap?: (first: T) => void
  /**
   * Whether the author's tip came true. If so, an item that is no longer on sale gets a stamp. Leave this out if the
   * items show the outcome themselves.
   */
  isWin?: (item: T) => boolean | undefined
  children: (item: T) => ReactNode
}

/** A list of what an author has on sale, followed by the outcomes of their earlier tips. */
export function SaleList<T extends SaleItem>({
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

/** A stamp for a tip that came true. It stands in the top right corner of its parent, which needs a CSS `position`. */
export const WinMark = () => (
  <svg className={styles.mark} viewBox="0 0 48 48" fill="none" stroke="currentcolor" aria-hidden>
    <circle cx={24} cy={24} r={21} strokeWidth={2} />
    <circle cx={24} cy={24} r={17} strokeDasharray="3 2" />
    <path d="M15 25l6 6 12-13" strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" />
  </svg>
)
