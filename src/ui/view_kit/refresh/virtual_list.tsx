import {
  type Key,
  memo,
  type ReactNode,
  useCallback,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { type RowVirtualizer, useRowVirtualizer } from '#/ui/view_kit/list/use_row_virtualizer.ts'
import { Slots } from '#/ui/view_kit/refresh/slots.ts'
import styles from './virtual_list.module.css'

interface Props<T> {
  items: readonly T[]
  /** Identifies a row, so that the list keeps its place when rows are added or removed. */
  itemKey: (item: T) => Key
  /** The likely height of a row in pixels. The more exact it is, the smoother the list scrolls. */
  estimateHeight: (item: T) => number
  /** The space between two rows in pixels. */
  gap?: number
  hasDividers?: boolean
  /**
   * For a list that loads earlier rows when it is pulled down: the rows on the screen keep their place, even at the top
   * of the list.
   */
  keepsPlace?: boolean
  /**
   * Draws a row. When a row leaves the screen, its elements are reused for another one, together with their state. So
   * everything with a state that belongs to one item needs a key.
   */
  children: (item: T, index: number) => ReactNode
}

/** In pixels. The style sheet has the same height. */
const dividerHeight = 1

/** How many rows are built outside the screen. While the list scrolls, most of them are on the side it moves to. */
const rowsOffScreen = 10
const rowsBehind = 2

/** A long list that only builds the rows near the screen. It may stand inside any scrolling element. */
export function VirtualList<T>(props: Props<T>) {
  // Two pages of a list may contain the same item, if another one was added between the two requests. Then it needs two
  // keys.
  const counts = new Map<Key, number>()
  const keys = props.items.map((item) => {
    const key = props.itemKey(item)
    const count = counts.get(key) ?? 0
    counts.set(key, count + 1)
    return count === 0 ? key : `${key}#${count}`
  })
  return <Rows {...props} keys={keys} />
}

/** A component of its own, so that scrolling neither computes the keys nor draws the rows again. */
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
      // When a scroll begins, the rows are added one by one. After that their number stays the same, so that each row
      // that leaves the screen can be reused for one that comes.
      const most = endIndex - startIndex + 1 + rowsOffScreen
      if (!isScrolling) rowCount.current = 0
      else if (rowCount.current < most) rowCount.current++
      const first = Math.max(Math.min(startIndex - above, count - rowCount.current), 0)
      const last = Math.min(Math.max(endIndex + rowsOffScreen / 2, first + rowCount.current - 1), count - 1)
      rowCount.current = Math.max(rowCount.current, last - first + 1)
      const shown = Array.from({ length: last - first + 1 }, (_, index) => first + index)
      // A row in which the user types stays mounted, or the keyboard would close.
      const focused = focusedKey.current === undefined ? -1 : keys.indexOf(focusedKey.current)
      if (focused >= 0 && focused < first) shown.unshift(focused)
      if (focused > last) shown.push(focused)
      return shown
    },
    directDomUpdates: true,
    directDomUpdatesMode: 'position',
  })
  const id = useId()
  useEffect(() => {
    if (!list.isScrolling) tellOrder(frame.current!.firstElementChild!, id)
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
                // biome-ignore lint/suspicious/noArrayIndexKey: the slot stays while its row changes.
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

/**
 * Makes screen readers follow the order on the screen in browsers that lack `reading-flow`. `id` is the beginning of the
 * ids that the rows get for this.
 */
function tellOrder(list: Element, id: string): void {
  if (CSS.supports('reading-flow: source-order')) return
  const rows = Array.from(list.children as HTMLCollectionOf<HTMLElement>)
  for (const [place, row] of rows.entries()) row.id = id + place
  rows.sort((a, b) => Number(a.dataset.index) - Number(b.dataset.index))
  list.setAttribute('aria-owns', rows.map((row) => row.id).join(' '))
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

/** A place for one row. Its elements are reused for other rows. */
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
