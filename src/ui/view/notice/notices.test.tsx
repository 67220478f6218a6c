/*
 * Runs the notice line and the banner in a browser against a fake notice service. `beforeEach`
 * gives each test a new `notices` subject, fakes the interval timers and swaps the opener of
 * outside links for `openLink`. The tests push lists through `notices.next`, and those about turns
 * move time with `pass`, while what appears on the screen is awaited or polled.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { INoticeService, type NoticeModel, NoticeType, UrlOpenType } from '#/core/contract/notice_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { externalLinks } from '#/platform/external_links.ts'
import { replaceSide } from '#/platform/port.ts'
import { hideBrokenPictures } from '#/ui/theme/hide_broken_pictures.ts'
import { BannerAdWidget } from '#/ui/view/banner/banner_ad_widget.tsx'
import { NoticeBroadcastWidget } from '#/ui/view/notice/notice_broadcast_widget.tsx'

const { forumMain, prospectBanner } = NoticeType
const pixel = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='
const openLink = vi.fn(async () => true)
let notices: ValueSubject<readonly NoticeModel[]>
/**
 * A function, because `beforeEach` assigns a new subject to `notices`. An object built here once
 * would hold the variable's value from before the first test.
 */
const services = () => servicesOf([INoticeService, { notices }])
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)

beforeEach(() => {
  // Only these timers are faked. Animations still run by the browser's own clock.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  notices = new ValueSubject<readonly NoticeModel[]>()
  replaceSide(externalLinks, { open: openLink })
  // The mock is shared by the whole file, so calls from an earlier test would otherwise still
  // count.
  openLink.mockClear()
})
afterEach(() => void vi.useRealTimers())

test('the notices of a kind take turns, also when the list changes meanwhile', async () => {
  mount(<NoticeBroadcastWidget interval={6} noticeType={forumMain} divider={<hr />} />, {
    services: services(),
  })
  const notice = (title: string, more = {}): NoticeModel => ({ type: forumMain, title, ...more })
  const elsewhere: NoticeModel = { type: prospectBanner, title: 'elsewhere' }
  const bar = page.getByRole('button')
  // Only a notice of another kind: the filtered list is empty, so neither the bar nor its divider
  // may appear.
  notices.next([elsewhere])
  await expect.element(page.getByRole('separator')).not.toBeInTheDocument()

  notices.next([notice('one'), elsewhere, notice('two'), notice('three')])
  await expect.element(bar).toHaveTextContent('one')
  for (const title of ['two', 'three', 'one', 'two']) {
    await pass(6)
    await expect.element(bar).toHaveTextContent(title)
  }
  // This notice has no link.
  await expect.element(bar).toBeDisabled()
  // Four turns have passed, and the shorter list doesn't reset the count. 4 % 2 = 0 shows "new"
  // first, and the next turn, 5 % 2 = 1, shows "safe".
  notices.next([
    notice('new'),
    notice('safe', { link: 'javascript:alert(1)', linkType: UrlOpenType.outside }),
  ])
  await pass(6)
  await expect.element(bar).toHaveTextContent('safe')
  // The link enables the button and its type leads to `openExternal`, but a `javascript:` address
  // must not get as far as the replaced `open`.
  await userEvent.click(bar)
  expect(openLink).not.toHaveBeenCalled()
})

test('a banner shows its pictures in turn, and a single picture stands still', async () => {
  const picture = (title: string, link?: string): NoticeModel => ({
    type: prospectBanner,
    title,
    picUrl: pixel,
    link,
  })
  notices.next([
    { type: prospectBanner, title: 'no picture' },
    picture('one', '/one'),
    picture('two', 'https://two.example/'),
  ])
  mount(
    <div data-testid="banner" style={{ width: 300, height: 80, display: 'grid' }}>
      <BannerAdWidget noticeType={prospectBanner} className="" />
    </div>,
    { services: services() },
  )
  const banner = page.getByTestId('banner')
  /** The name of the picture in sight. Undefined while the pictures are moving. */
  const shown = () => {
    // The point is the middle of the 300 by 80 banner, which has to stand at the top of the screen
    // for this. A picture counts only when its left edge meets the banner's exactly.
    const { left } = banner.element().getBoundingClientRect()
    const button = document.elementFromPoint(left + 150, 40)?.closest('button')
    return button?.getBoundingClientRect().left === left ? button.ariaLabel : undefined
  }
  for (const title of ['one', 'two', 'one', 'two']) {
    await expect.poll(shown).toBe(title)
    await pass(5)
  }
  await expect.poll(shown).toBe('one')
  await userEvent.click(banner)
  expect(router.stack.at(-1)!.location).toBe('/one')

  // 20 seconds would be four turns at the pace used above, yet the single picture has to stay.
  notices.next([picture('alone')])
  await expect.poll(shown).toBe('alone')
  await pass(20)
  expect(document.querySelector('i')).toBeNull()
})

test('a banner disappears when none of its pictures can be loaded', async () => {
  hideBrokenPictures()
  mount(<BannerAdWidget noticeType={prospectBanner} className="" onClose={vi.fn()} />, {
    services: services(),
  })
  const closeButtons = page.getByRole('button', { name: '关闭' })
  const lost = { type: prospectBanner, picUrl: 'data:image/gif;base64,' }
  notices.next([lost, { type: prospectBanner, picUrl: pixel }])
  // Wait for the mark of the broken picture first. Otherwise the count below could pass before the
  // failure was noticed, and wouldn't prove that one good picture keeps the banner.
  await expect.poll(() => document.querySelectorAll('[data-broken]').length).toBeGreaterThan(0)
  expect(closeButtons.length).toBe(1)
  notices.next([lost])
  await expect.poll(() => closeButtons.length).toBe(0)
})
