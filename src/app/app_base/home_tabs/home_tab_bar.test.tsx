/*
 * Mounts the bar with a stand-alone red dot subject in place of the real service, then checks the
 * chosen tab, a tap and the dot in turn. The dot's part depends on the order: first a list that
 * must not show it, then one that must.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { HomeTabBar } from '#/app/app_base/home_tabs/home_tab_bar.tsx'
import { laterAreas } from '#/app/app_base/later_areas.ts'
import { IRedDotService, type RedDotModel } from '#/core/contract/red_dot_service.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import styles from './home_tab_bar.module.css'

const { prospect, score, hub } = HomePageChannel

test('each tab is named and can be chosen; new articles of followed authors put a red dot on theirs', async () => {
  const redDotListController = new ValueSubject<RedDotModel[]>([{ type: RedDotType.message, num: 3 }])
  // Without this area the bar doesn't mount the red dot at all, and the last check would fail.
  laterAreas.loaded.next(new Set(['member']))
  const choose = vi.fn()
  mount(<HomeTabBar channels={[prospect, score, hub]} current={score} onChoose={choose} />, {
    services: servicesOf([IRedDotService, { redDotListController }]),
  })

  await expect.element(page.getByRole('tab', { selected: true })).toHaveTextContent('比分')
  // This tab shows no text, so only its aria-label lets it be found.
  await page.getByRole('tab', { name: '球迷圈' }).click()
  expect(choose).toHaveBeenCalledWith(hub)

  const redDots = () =>
    page.getByRole('tab', { name: '广场' }).element().querySelectorAll(`.${styles.redDot}`)
  // The three unread items are of the type message, which doesn't count for this tab.
  expect(redDots()).toHaveLength(0)
  redDotListController.next([{ type: RedDotType.prospectFollow, num: 1 }])
  await expect.poll(redDots).toHaveLength(1)
})
