import { expect, onTestFinished, test, vi } from 'vitest'
import { scrollAfterTap } from '#/ui/view_kit/list/scroll_after_tap.ts'

test.each([
  ['touchmove', 0],
  ['wheel', 0],
  ['touchstart', 1],
])('after a tap and a %s, a bar scrolls by itself %i times', (event, times) => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const bar = Object.assign(new EventTarget(), { scrollTo: vi.fn() })
  scrollAfterTap(bar as never, 90)
  bar.dispatchEvent(new Event(event))
  vi.runAllTimers()
  expect(bar.scrollTo).toHaveBeenCalledTimes(times)
})
