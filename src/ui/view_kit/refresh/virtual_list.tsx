import { type Key, memo, type ReactNode, useCallback, useRef } from 'react'
import { useRowVirtualizer } from '#/ui/view_kit/list/use_row_virtualizer.ts'
import { ListContext } from '#/ui/view_kit/refresh/later.tsx'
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

/** In pixels, as the style sheet has it. */
const dividerHeight = 1

/** Above and below the screen; while the list scrolls all of them are where it goes. */
const rowsOffScreen = 8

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
  const focusedKey = useRef<Key>(undefined)
  const list = useRowVirtualizer(frame, {
    count: items.length,
    getItemKey: useCallback((index: number) => keys[index]!, [keys]),
    estimateSize: (index) => estimateHeight(items[index]!) + (hasDividers && index > 0 ? dividerHeight : 0),
    gap,
    rangeExtractor: ({ startIndex, endIndex, count }) => {
      const { isScrolling, scrollDirection } = list
      const ahead = !isScrolling ? 0.5 : scrollDirection === 'forward' ? 1 : 0
      const first = Math.max(startIndex - rowsOffScreen * (1 - ahead), 0)
      const last = Math.min(endIndex + rowsOffScreen * ahead, count - 1)
      const shown = Array.from({ length: last - first + 1 }, (_, index) => first + index)
      // Whoever types in a row keeps the keyboard while the list moves.
      const focused = focusedKey.current === undefined ? -1 : keys.indexOf(focusedKey.current)
      if (focused >= 0 && focused < first) shown.unshift(focused)
      if (focused > last) shown.push(focused)
      return shown
    },
    directDomUpdates: true,
    directDomUpdatesMode: 'position',
  })
  return (
    <div ref={frame}>
      <div ref={list.containerRef} className={styles.rows} onBlur={() => (focusedKey.current = undefined)}>
        <ListContext value={list}>
          {list.getVirtualItems().map(({ index, key }) => (
            <div
              key={key}
              ref={list.measureElement}
              data-index={index}
              className={styles.row}
              data-divided={(hasDividers && index > 0) || undefined}
              onFocus={() => (focusedKey.current = key as Key)}
            >
              <Row item={items[index]!} index={index} draw={children} />
            </div>
          ))}
        </ListContext>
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
