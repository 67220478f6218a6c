import { defaultRangeExtractor, type Range } from '@tanstack/react-virtual'
import {
  type Key,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { SectionLineView } from '#/ui/view_kit/list/section_line_view.tsx'
import { type GridDelegate, type ListSection, layOutLines } from '#/ui/view_kit/list/section_lines.ts'
import { useRowVirtualizer } from '#/ui/view_kit/list/use_row_virtualizer.ts'
import styles from './section_list.module.css'

/** How many lines are built above and below the screen, so that fast scrolling shows no gaps. */
const spareLines = 6

export interface SectionListHandle {
  /** Scrolls a section to the top at once. */
  jumpTo: (section: number) => void
}

interface Props<T> {
  sections: readonly ListSection<T>[]
  rowBuilder: (row: T, index: number) => ReactNode
  /** Identifies a row when other rows are added before it. By default this is its index. */
  rowKey?: (row: T, index: number) => Key
  gridDelegate?: GridDelegate
  /** The likely height of a row. It is used until the row has been measured. */
  rowHeight?: number
  /** The list begins with this section at the top. */
  firstInSight?: number
  ref?: Ref<SectionListHandle>
}

const byPlace = (_: unknown, index: number) => index

/**
 * A list in sections. It can be very long, because only the lines near the screen are built. It scrolls together with
 * the element around it, which may have other content above and below the list.
 */
export function SectionList<T>(props: Props<T>) {
  const {
    sections,
    rowBuilder,
    rowKey = byPlace,
    gridDelegate,
    rowHeight = 48,
    firstInSight = 0,
    ref,
  } = props
  const columns = gridDelegate?.crossAxisCount ?? 1
  const { lines, starts } = useMemo(() => layOutLines(sections, columns, rowKey), [sections, columns, rowKey])
  const list = useRef<HTMLDivElement>(null)
  const [keptLines, setKeptLines] = useState<readonly string[]>([])
  const [keep] = useState(() => (id: string, isKept: boolean) => {
    setKeptLines((ids) => (isKept ? [...ids, id] : ids.filter((other) => other !== id)))
  })

  const virtualizer = useRowVirtualizer(list, {
    count: lines.length,
    estimateSize: () => rowHeight,
    getItemKey: (index) => lines[index]!.key,
    overscan: spareLines,
    /** Also builds the headers of the sections in sight, and lines with a `KeepAliveWidget`. */
    rangeExtractor: (range: Range) => {
      const inRange = defaultRangeExtractor(range)
      const kept = keptLines
        .map((id) => lines.findIndex((line) => line.key === id))
        .filter((index) => index >= 0)
      const headers = [...inRange, ...kept].map((index) => starts[lines[index]!.section]!)
      return [...new Set([...headers, ...inRange, ...kept])].sort((a, b) => a - b)
    },
  })

  const jumpTo = (section: number) => virtualizer.scrollToIndex(starts[section]!, { align: 'start' })
  useImperativeHandle(ref, () => ({ jumpTo }))

  const hasAppeared = useRef(false)
  useLayoutEffect(() => {
    if (hasAppeared.current || !virtualizer.scrollElement) return
    hasAppeared.current = true
    if (firstInSight > 0) jumpTo(firstInSight)
  })

  return (
    <div
      ref={list}
      className={gridDelegate ? styles.grid : styles.list}
      style={{
        height: virtualizer.getTotalSize(),
        '--columns': columns,
        '--spacing': `${gridDelegate?.spacing}px`,
        '--ratio': gridDelegate?.childAspectRatio,
      }}
    >
      {virtualizer.getVirtualItems().map(({ index, start }) => {
        const { key, section, row } = lines[index]!
        const measured = { ref: virtualizer.measureElement, 'data-index': index }
        const top = start - virtualizer.options.scrollMargin
        if (row === undefined) {
          const [first, last] = [index, starts[section + 1]! - 1].map(
            (line) => virtualizer.measurementsCache[line]!,
          )
          return (
            // This element is as high as the section. So the header stays at the top until the whole section has
            // passed.
            <div key={key} className={styles.section} style={{ top, height: last!.end - first!.start }}>
              <div {...measured} className={styles.header}>
                {sections[section]!.header}
              </div>
            </div>
          )
        }
        return (
          <div
            key={key}
            {...measured}
            className={styles.line}
            data-first={row === 0 || undefined}
            style={{ top }}
          >
            <SectionLineView
              id={key}
              rows={sections[section]!.rows}
              start={row}
              end={row + columns}
              build={rowBuilder}
              keep={keep}
            />
          </div>
        )
      })}
    </div>
  )
}
