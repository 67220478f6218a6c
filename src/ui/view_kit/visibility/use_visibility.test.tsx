import { useRef } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { mount } from '#/framework/vq/mount.tsx'
import { useVisibility } from '#/ui/view_kit/visibility/use_visibility.ts'

const onSeen = vi.fn()
const onFraction = vi.fn()

function Page({ tab }: { tab: string }) {
  const box = useRef<HTMLDivElement>(null)
  useVisibility(box, { onFullyVisibleAfterDelay: onSeen, onVisibleFractionChanged: onFraction }, tab)
  return (
    <div id="scroller" style={{ height: 200, overflow: 'auto' }}>
      <div style={{ height: 200 }} />
      <div ref={box} style={{ height: 200 }} />
    </div>
  )
}

const tellsFraction = (fraction: number) =>
  expect.poll(() => onFraction.mock.lastCall?.[0]).toBeCloseTo(fraction)

afterEach(() => void vi.useRealTimers())

test('a view is seen once it has been there in full for five seconds', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const view = mount(<Page tab="a" />)
  const scrollTo = async (top: number, fraction: number) => {
    document.querySelector('#scroller')!.scrollTop = top
    await tellsFraction(fraction)
  }
  await tellsFraction(0)
  await scrollTo(200, 1)
  vi.advanceTimersByTime(4000)
  await scrollTo(100, 0.5)
  await scrollTo(200, 1)
  vi.advanceTimersByTime(4000)
  expect(onSeen).not.toHaveBeenCalled()
  vi.advanceTimersByTime(60_000)
  expect(onSeen).toHaveBeenCalledTimes(1)

  onFraction.mockClear()
  view.show(<Page tab="b" />)
  await tellsFraction(1)
  vi.advanceTimersByTime(5000)
  expect(onSeen).toHaveBeenCalledTimes(2)
  view.unmount()
  await tellsFraction(0)
})
