import { useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { ChatRoomMessageModel } from '#/match_detail/chat/chat_room_message_model.ts'

const mostMounted = 200
/** More than fit on a screen. Each new message moves all that are mounted, and a busy room gets many a second. */
const mountedAtEnd = 40
/** How many come at once, on the side that he scrolls to. */
const step = 20
/** In pixels from the end. */
const atEnd = 2

/** The messages around somebody who reads further up. */
interface Reading {
  readonly lastId: bigint
  readonly count: number
}

/**
 * Mounts the newest messages or, while somebody reads further up, those around him: nothing that is said meanwhile
 * moves what he reads, or takes it away. The scroller has to be reversed, its end at zero.
 */
export function useMountedMessages(messages: readonly ChatRoomMessageModel[]) {
  const scroller = useRef<HTMLDivElement>(null)
  const [reading, setReading] = useState<Reading>()
  const last = reading ? messages.findLastIndex(({ id }) => id <= reading.lastId) : -1
  const end = last < 0 ? messages.length : last + 1
  const start = Math.max(0, end - (reading?.count ?? mountedAtEnd))

  const read = (start: number, end: number) =>
    setReading({ lastId: messages[end - 1]!.id, count: end - start })

  /** The row that he sees stays where it is. */
  function mount(newStart: number, newEnd: number): void {
    const list = scroller.current!
    const { top } = list.getBoundingClientRect()
    const row = [...list.firstElementChild!.children].find((it) => it.getBoundingClientRect().bottom > top)
    const before = row?.getBoundingClientRect().top ?? 0
    flushSync(() => read(newStart, newEnd))
    if (row) list.scrollTop += row.getBoundingClientRect().top - before
  }

  function onScroll(): void {
    const { scrollTop, scrollHeight, clientHeight } = scroller.current!
    const below = -scrollTop
    const above = scrollHeight - clientHeight - below
    const newer = messages.length - end
    if (below < atEnd && newer <= step) setReading(undefined)
    else if (below < clientHeight && newer > 0) {
      const newEnd = Math.min(end + step, messages.length)
      mount(Math.max(start, newEnd - mostMounted), newEnd)
    } else if (above < clientHeight && start > 0) {
      const newStart = Math.max(start - step, 0)
      mount(newStart, Math.min(end, newStart + mostMounted))
    } else if (!reading && below >= atEnd) read(start, end)
  }

  /** There at once, since messages that come on the way would stop a smooth scroll; the rows only look as if they moved. */
  function scrollToLast(): void {
    const list = scroller.current!
    const way = Math.min(-list.scrollTop, list.clientHeight)
    flushSync(() => setReading(undefined))
    list.scrollTop = 0
    const transform = [`translateY(${way}px)`, 'none']
    if (way > 0) list.firstElementChild!.animate({ transform }, { duration: 200, easing: 'ease' })
  }
  return { scroller, mounted: messages.slice(start, end), onScroll, scrollToLast }
}
