/*
 * The advert is mounted over different page contents in a real browser, because the results depend
 * on scrolling and on measured rectangles. `show` supplies stub services and returns the two
 * handles the tests work with: the subject that switches the home tab, and the close button, whose
 * visibility and position stand for the whole advert.
 */
import { type ReactNode, useState } from 'react'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { ActivityAdvert } from '#/app/app_base/home_page/activity_advert.tsx'
import type { AdvertListModel } from '#/core/contract/advert_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IVisibleService } from '#/core/contract/visible_service.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import '#/ui/theme/theme.ts'

function show(content: ReactNode) {
  const currentHomePageChannel = new ValueSubject(HomePageChannel.prospect)
  const advertList = new ValueSubject({ depositActivity: { imageUrl: '/gift.svg' } } as AdvertListModel)
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      {content}
      <ActivityAdvert />
    </div>,
    {
      services: servicesOf(
        [IAppConfigService, { advertList }],
        [ICurrentUserService, { user: new ValueSubject(undefined) }],
        [IVisibleService, { currentHomePageChannel }],
      ),
    },
  )
  // A search by role skips hidden elements by default. With `includeHidden` the button is still
  // found while the advert is hidden, so that its visibility can be checked.
  return { currentHomePageChannel, close: page.getByRole('button', { name: '关闭', includeHidden: true }) }
}

test('the advert hides when the user scrolls down, in that tab only, and returns when they scroll up', async () => {
  const { currentHomePageChannel, close } = show(
    <div data-testid="list" style={{ height: '100%', overflow: 'auto' }}>
      <div style={{ height: 5000 }} />
    </div>,
  )
  await expect.element(close).toBeVisible()
  const list = page.getByTestId('list').element()
  // Going from 0 to 600 counts as scrolling down. The later step from 600 to 500 is a scroll up
  // and brings the advert back, although the list is still far from its top.
  list.scrollTop = 600
  await expect.element(close).not.toBeVisible()
  currentHomePageChannel.next(HomePageChannel.score)
  await expect.element(close).toBeVisible()
  // Nothing scrolls between the two tab changes, so the advert can only be hidden again if the
  // state of the first tab was kept.
  currentHomePageChannel.next(HomePageChannel.prospect)
  await expect.element(close).not.toBeVisible()
  list.scrollTop = 500
  await expect.element(close).toBeVisible()
})

/**
 * The switch is absent until the tab is clicked, so the advert has already taken its place when
 * the switch appears 120 to 140 pixels above the bottom edge.
 */
function InnerTabs() {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <button type="button" role="tab" onClick={() => setIsOpen(true)}>
        进行中
      </button>
      {isOpen && (
        <button type="button" style={{ position: 'absolute', right: 0, bottom: 120, width: 40, height: 20 }}>
          开关
        </button>
      )}
    </>
  )
}

test('the advert and its close button move off a switch when a tab within the page opens', async () => {
  const { close } = show(<InnerTabs />)
  await expect.element(close).toBeVisible()
  await page.getByRole('tab').click()
  const control = page.getByRole('button', { name: '开关' }).element().getBoundingClientRect()
  // This is a function so that each poll measures again; the switch stays put and is measured
  // once.
  const advert = () => close.element().parentElement!.getBoundingClientRect()
  expect(advert().top).toBeLessThan(control.bottom)
  // Either direction will do: the advert may end up wholly below the switch or wholly above it.
  await expect
    .poll(() => advert().top >= control.bottom || advert().bottom <= control.top, { timeout: 3000 })
    .toBe(true)
})

test('the advert lies on odds rather than on scores', async () => {
  const { close } = show(
    <div style={{ position: 'absolute', right: 0, bottom: 0, whiteSpace: 'pre' }}>
      <div data-odds>{'0.91\n'.repeat(20)}</div>
      <div data-testid="scores">{'83:89\n'.repeat(20)}</div>
    </div>,
  )
  await expect.element(close).toBeVisible()
  const scores = page.getByTestId('scores').element().getBoundingClientRect()
  const bottom = () => close.element().parentElement!.getBoundingClientRect().bottom
  // The advert has to start over the scores, or the poll below would pass without any move. The
  // odds fill the 20 lines above the scores, so moving up puts the advert on them.
  expect(bottom()).toBeGreaterThan(scores.top)
  await expect.poll(bottom, { timeout: 3000 }).toBeLessThanOrEqual(scores.top)
})
