/*
 * Checks when a list inside a folding page is loaded again by `usePeriodicRefresh`, with an
 * interval of 600 seconds. The test moves a faked clock, sets the time of the last answer in the
 * shared `source` and scrolls the list, then counts the calls of `refresh`.
 */
import { useRef } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ILogger } from '#/framework/vq/logger.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { FoldingPage } from '#/ui/view_kit/folding_page/folding_page.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { usePeriodicRefresh } from '#/ui/view_kit/refresh/use_periodic_refresh.ts'

const refresh = vi.fn()
const source: { lastAnswer?: Moment } = {}
/**
 * Taken before the clock is faked. The browser reports visibility in real time, which the faked
 * timers can't wait for.
 */
const realSetTimeout = setTimeout

function News() {
  const scroller = useRef<HTMLDivElement>(null)
  usePeriodicRefresh(scroller, 600, source, refresh)
  return (
    <EasyRefresh ref={scroller} onRefresh={() => {}}>
      <p style={{ height: 3000 }}>news</p>
    </EasyRefresh>
  )
}

function Hub() {
  const tabs = useTabs(['news'], 'news', () => {})
  return (
    <div style={{ position: 'fixed', inset: 0 }}>
      <FoldingPage tabs={tabs} bar={null} header={<div style={{ height: 100 }} />} tabBar={<div>tabs</div>}>
        {() => <News />}
      </FoldingPage>
    </div>
  )
}

afterEach(() => void vi.useRealTimers())

test('an old list is loaded anew at its top, folded or not, and never while the user reads further down', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date', 'performance'] })
  const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)
  mount(<Hub />, { services: servicesOf([ILogger, { d() {}, e() {} }]) })
  const news = await page.getByText('news').findElement()
  const scroller = news.closest('[class*=scroller]')!
  // Waits until the browser has reported that the list is in sight.
  await new Promise((resolve) => realSetTimeout(resolve, 100))

  await pass(300)
  source.lastAnswer = new Moment()
  // 899 seconds have passed since the start, but only 599 since the last answer, and that is what
  // counts.
  await pass(599)
  expect(refresh, 'loaded in another way meanwhile').not.toHaveBeenCalled()
  scroller.scrollTop = 1000
  // The interval is now exceeded by 99 seconds, so only the scroll position prevents the load.
  await pass(100)
  expect(refresh, 'while the user reads').not.toHaveBeenCalled()
  // Just the height of the header. The list counts as at its top although the page has scrolled.
  scroller.scrollTop = 100
  await pass(2)
  expect(refresh, 'once the user is back at the top').toHaveBeenCalledTimes(1)
})
