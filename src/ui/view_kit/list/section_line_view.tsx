import { memo, type ReactNode, useCallback } from 'react'
import { KeepAliveContext } from '#/ui/view_kit/list/keep_alive_widget.tsx'

interface Props<T> {
  id: string
  rows: readonly T[]
  /** The first of its rows, and the one after its last. */
  start: number
  end: number
  build: (row: T, index: number) => ReactNode
  keep: (id: string, isKept: boolean) => void
}

function SectionLineContent<T>({ id, rows, start, end, build, keep }: Props<T>) {
  const keepThis = useCallback((isKept: boolean) => keep(id, isKept), [id, keep])
  const cells = rows.slice(start, end).map((row, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the line around is known by its first row.
    <div key={index}>{build(row, start + index)}</div>
  ))
  return <KeepAliveContext value={keepThis}>{cells}</KeepAliveContext>
}

/** The rows side by side in one line. Scrolling alone doesn't draw them again. */
export const SectionLineView = memo(SectionLineContent) as typeof SectionLineContent
