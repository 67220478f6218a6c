import { memo, type ReactNode, useCallback } from 'react'
import { KeepAliveContext } from '#/ui/view_kit/list/keep_alive_widget.tsx'

interface Props<T> {
  id: string
  rows: readonly T[]
  /** The line shows the rows from `start` to the one before `end`. */
  start: number
  end: number
  build: (row: T, index: number) => ReactNode
  keep: (id: string, isKept: boolean) => void
}

function SectionLineContent<T>({ id, rows, start, end, build, keep }: Props<T>) {
  const keepThis = useCallback((isKept: boolean) => keep(id, isKept), [id, keep])
  const cells = rows.slice(start, end).map((row, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the line around has a key of its own.
    <div key={index}>{build(row, start + index)}</div>
  ))
  return <KeepAliveContext value={keepThis}>{cells}</KeepAliveContext>
}

/**
 * One line of a section list, with its rows side by side. `memo` keeps it from being drawn again while the list
 * scrolls.
 */
export const SectionLineView = memo(SectionLineContent) as typeof SectionLineContent
