import { useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { ChatRoomMessageModel } from '#/match_detail/chat/chat_room_message_model.ts'

const mostMounted = 200
/** How many come at once, on the side that he scrolls to. */
const step = 20
/** In pixels from the end. */
const atEnd = 2

/**
 * Mounts the newest messages or, while somebody reads further up, those around him: nothing that is said meanwhile
 * moves what he reads, or takes it away. The scroller has to be reversed, its end at zero.
 */
export function useMountedMessages(messages: readonly ChatRoomMessageModel[]) {
  const scroller = useRef<HTMLDivElement>(null)
  /** The last one that is mounted. Absent while he follows the newest. */
  const [lastId, setLastId] = useState<bigint>()
  const last = lastId === undefined ? -1 : messages.findLastIndex(({ id }) => id <= lastId)
  const end = last < 0 ? messages.length : last + 1
  const start = Math.max(0, end - mostMounted)

  /** The row that he sees stays where it is. */
  function mountUntil(newEnd: number): void {
    const list = scroller.current!
    const { top } = list.getBoundingClientRect()
    const row = [...list.firstElementChild!.children].find((it) => it.getBoundingClientRect().bottom > top)
    const before = row?.getBoundingClientRect().top ?? 0
    flushSync(() => setLastId(messages[newEnd - 1]?.id))
    if (row) list.scrollTop += row.getBoundingClientRect().top - before
  }

  function onScroll(): void {
    const { scrollTop, scrollHeight, clientHeight } = scroller.current!
    const below = -scrollTop
    const above = scrollHeight - clientHeight - below
    const newer = messages.length - end
    if (below < atEnd && newer <= step) setLastId(undefined)
    else if (below < clientHeight && newer > 0) mountUntil(Math.min(end + step, messages.length))
    else if (above < clientHeight && start > 0) mountUntil(Math.max(end - step, mostMounted))
    else if (lastId === undefined && below >= atEnd) setLastId(messages.at(-1)?.id)
  }

  /** There at once, since messages that come on the way would stop a smooth scroll; the rows only look as if they moved. */
  function scrollToLast(): void {
    const list = scroller.current!
    const way = Math.min(-list.scrollTop, list.clientHeight)
    flushSync(() => setLastId(undefined))
    list.scrollTop = 0
    const transform = [`translateY(${way}px)`, 'none']
    if (way > 0) list.firstElementChild!.animate({ transform }, { duration: 200, easing: 'ease' })
  }
  return { scroller, mounted: messages.slice(start, end), onScroll, scrollToLast }
}
