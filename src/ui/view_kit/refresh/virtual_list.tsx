import { type Key, memo, type ReactNode, useCallback, useRef } from 'react'
import { useRowVirtualizer } from '#/ui/view_kit/list/use_row_virtualizer.ts'
import styles from './virtual_list.module.css'

interface Props<T> {
  items: readonly T[]
  /** Tells the rows apart, so that a changed list keeps its place. */
  itemKey: (item: T) => Key
  /** The likely height of a row in pixels: the nearer, the calmer a fast scroll. */
  estimateHeight: (item: T) => number
  /** Between the rows, in pixels. */
  gap?: number
  hasDividers?: boolean
  /** Draws a row. */
  children: (item: T, index: number) => ReactNode
}

/** A long list of which only the rows on screen are there. It stands in anything that scrolls. */
export function VirtualList<T>(props: Props<T>) {
  // Two pages of a list overlap when something was added to it in between.
  const counts = new Map<Key, number>()
  const keys = props.items.map((item) => {
    const key = props.itemKey(item)
    const count = counts.get(key) ?? 0
    counts.set(key, count + 1)
    return count === 0 ? key : `${key}#${count}`
  })
  return <Rows {...props} keys={keys} />
}

/** Apart from the list, so that scrolling makes no keys and draws no row again. */
function Rows<T>({
  items,
  keys,
  estimateHeight,
  gap,
  hasDividers,
  children,
}: Props<T> & { keys: readonly Key[] }) {
  const frame = useRef<HTMLDivElement>(null)
  const list = useRowVirtualizer(frame, {
    count: items.length,
    getItemKey: useCallback((index: number) => keys[index]!, [keys]),
    estimateSize: (index) => estimateHeight(items[index]!),
    gap,
    overscan: 4,
    directDomUpdates: true,
    directDomUpdatesMode: 'position',
  })
  return (
    <div ref={frame}>
      <div ref={list.containerRef} className={styles.rows}>
        {list.getVirtualItems().map(({ index, key }) => (
          <div
            key={key}
            ref={list.measureElement}
            data-index={index}
            className={styles.row}
            data-divided={(hasDividers && index > 0) || undefined}
          >
            <Row item={items[index]!} index={index} draw={children} />
          </div>
        ))}
      </div>
    </div>
  )
}

interface RowProps<T> {
  item: T
  index: number
  draw: (item: T, index: number) => ReactNode
}

const Row = memo(function Row<T>({ item, index, draw }: RowProps<T>) {
  return draw(item, index)
}) as <T>(props: RowProps<T>) => ReactNode
