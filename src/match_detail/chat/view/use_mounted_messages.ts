import { useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { ChatRoomMessageModel } from '#/match_detail/chat/chat_room_message_model.ts'

const mostMounted = 200
/**
 * How many messages are mounted at the end of the list: more than fit on a screen. A busy room gets many messages a
 * second, and each one moves all that are mounted.
 */
const mountedAtEnd = 40
/** How many messages are added at a time while the user scrolls. */
const step = 20
/** The list counts as scrolled to its end up to this distance, in pixels. */
const atEnd = 2

/** The messages that are mounted while the user reads older ones. */
interface Reading {
  readonly lastId: bigint
  readonly count: number
}

/**
 * Mounts the newest messages or, while the user reads older ones, those around them. New messages then neither move nor
 * remove what the user is reading. The scroller must be reversed, with its end at zero.
 */
export function useMountedMessages(messages: readonly ChatRoomMessageModel[]) {
  const scroller = useRef<HTMLDivElement>(null)
  const [reading, setReading] = useState<Reading>()
  const last = reading ? messages.findLastIndex(({ id }) => id <= reading.lastId) : -1
  const end = last < 0 ? messages.length : last + 1
  const start = Math.max(0, end - (reading?.count ?? mountedAtEnd))

  const read = (start: number, end: number) =>
    setReading({ lastId: messages[end - 1]!.id, count: end - start })

  /** Mounts other messages without moving the row that the user sees. */
  function mount(newStart: number, newEnd: number): void {
    const list = scroller.current!
    const { top } = list.getBoundingClientRect()
    const row = [...list.firstElementChild!.children].find((it) => it.getBoundingClientRect().bottom > top)
    const before = row?.getBoundingClientRect().top ?? 0
    flushSync(() => read(newStart, newEnd))
    if (row) list.scrollTop += row.getBoundingClientRect().top - before
  }

  function onScroll(): void {
    // Moderators have just taken messages away. The list will be drawn without them in a moment.
    if (end > messages.length) return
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
    } else if (last < 0 && below >= atEnd) read(start, end)
  }

  /**
   * Jumps to the newest message at once, since new messages would stop a smooth scroll. An animation only makes it look
   * smooth.
   */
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
