import { type Key, memo, type ReactNode, useCallback, useLayoutEffect, useRef, useState } from 'react'
import { type RowVirtualizer, useRowVirtualizer } from '#/ui/view_kit/list/use_row_virtualizer.ts'
import { Slots } from '#/ui/view_kit/refresh/slots.ts'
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
  /** For a list that is pulled down to fetch what came before: its rows stay where they are, also at the top. */
  keepsPlace?: boolean
  /**
   * Draws a row. The elements of one that leaves the screen go to one that comes, with what they hold: what belongs to
   * one item alone needs a key.
   */
  children: (item: T, index: number) => ReactNode
}

/** In pixels, as the style sheet has it. */
const dividerHeight = 1

/** Above and below the screen; while the list scrolls most of them are where it goes. */
const rowsOffScreen = 10
const rowsBehind = 2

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
  keepsPlace,
  children,
}: Props<T> & { keys: readonly Key[] }) {
  const frame = useRef<HTMLDivElement>(null)
  const focusedKey = useRef<Key>(undefined)
  const rowCount = useRef(0)
  const [slots] = useState(() => new Slots())
  const list = useRowVirtualizer(frame, {
    count: items.length,
    getItemKey: useCallback((index: number) => keys[index]!, [keys]),
    estimateSize: (index) => estimateHeight(items[index]!) + (hasDividers && index > 0 ? dividerHeight : 0),
    gap,
    keepsPlace,
    rangeExtractor: ({ startIndex, endIndex, count }) => {
      const { isScrolling, scrollDirection } = list
      const ahead = rowsOffScreen - rowsBehind
      const above = !isScrolling ? rowsOffScreen / 2 : scrollDirection === 'forward' ? rowsBehind : ahead
      // A scroll begins at once and adds its rows one by one. Then there are always as many, so that each row that leaves
      // makes room for one that comes.
      const most = endIndex - startIndex + 1 + rowsOffScreen
      if (!isScrolling) rowCount.current = 0
      else if (rowCount.current < most) rowCount.current++
      const first = Math.max(Math.min(startIndex - above, count - rowCount.current), 0)
      const last = Math.min(Math.max(endIndex + rowsOffScreen / 2, first + rowCount.current - 1), count - 1)
      rowCount.current = Math.max(rowCount.current, last - first + 1)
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
  const shown = list.getVirtualItems()
  return (
    <div ref={frame}>
      <div
        ref={list.containerRef}
        className={styles.rows}
        onFocus={({ target }) => (focusedKey.current = keys[list.indexFromElement(rowOf(target))])}
        onBlur={() => (focusedKey.current = undefined)}
      >
        {slots.fill(shown).map(
          (row, slot) =>
            row && (
              <Slot
                // biome-ignore lint/suspicious/noArrayIndexKey: the slot is what stays.
                key={slot}
                list={list}
                itemKey={row.key as Key}
                item={items[row.index]!}
                index={row.index}
                hasDivider={hasDividers && row.index > 0}
                draw={children}
              />
            ),
        )}
      </div>
    </div>
  )
}

const rowOf = (element: Element) => element.closest<HTMLElement>('[data-index]')!

interface SlotProps<T> {
  list: RowVirtualizer
  itemKey: Key
  item: T
  index: number
  hasDivider?: boolean
  draw: (item: T, index: number) => ReactNode
}

/** The place of a row on the screen. */
const Slot = memo(function Slot<T>({ list, itemKey, item, index, hasDivider, draw }: SlotProps<T>) {
  const element = useRef<HTMLDivElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another item has another height.
  useLayoutEffect(() => list.measureElement(element.current), [list, itemKey])
  useLayoutEffect(() => () => list.measureElement(null), [list])
  return (
    <div ref={element} data-index={index} className={styles.row} data-divided={hasDivider || undefined}>
      {draw(item, index)}
    </div>
  )
}) as <T>(props: SlotProps<T>) => ReactNode
