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

/** Lines beyond either edge of the screen, for a fast finger. */
const SPARE_LINES = 6

export interface SectionListHandle {
  /** Brings a section to the top at once. */
  jumpTo: (section: number) => void
}

interface Props<T> {
  sections: readonly ListSection<T>[]
  rowBuilder: (row: T, index: number) => ReactNode
  /** What a row is known by when others come before it; its place unless given. */
  rowKey?: (row: T, index: number) => Key
  gridDelegate?: GridDelegate
  /** About how high a row is, until it has been measured. */
  rowHeight?: number
  /** The section that is at the top when the list appears. */
  firstInSight?: number
  ref?: Ref<SectionListHandle>
}

const byPlace = (_: unknown, index: number) => index

/**
 * A list in sections, of any length: only what is near the screen is built. It scrolls with the page, or with whatever
 * scrolls around it, and other content may stand before and after it.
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
    overscan: SPARE_LINES,
    /** Also the headers of the sections on screen, and the lines whose content wants to stay. */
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
            // As high as its section, so that the header stays on top until the section has passed.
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
