import type { Key, ReactNode } from 'react'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './card_list.module.css'

interface Props<T> {
  items: readonly T[]
  itemKey: (item: T) => Key
  /** The likely height of a card, in pixels. */
  height: number
  children: (item: T, index: number) => ReactNode
}

/** A list of cards, on the background of the page. */
export const CardList = <T,>({ height, ...list }: Props<T>) => (
  <div className={styles.cards}>
    <VirtualList estimateHeight={() => height} gap={10} {...list} />
  </div>
)
