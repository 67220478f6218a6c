/*
 * Runs the service on a switch subject and a Map that plays the phone's storage, and checks which
 * tabs are visible and which is chosen: at the first start, after the switches change, while the
 * home page is in view, and after a restart. A restart is a second service built on the same Map.
 */
import { expect, test } from 'vitest'
import { VisibleService } from '#/app/app_base/home_tabs/visible_service.ts'
import type { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

const { score, prospect, mine, cat, hub } = HomePageChannel
/**
 * Switches that are missing count as closed.
 */
const none = {}
const all = { isOpenProspectChannel: true, isOpenHub: true }
const withoutHub = { isOpenProspectChannel: true }

type Switches = Partial<OpenControlModel>

/** Starts the app with the switches that the last run has stored. */
function startWith(switches: Switches, phone = new Map<string, string>(), isHomeShown = () => false) {
  const openControl = new ValueSubject(switches)
  // The cast is enough because the service reads nothing but openControl from the config.
  const config = { openControl } as unknown as IAppConfigService
  const service = new VisibleService(config, memoryStorage(phone), isHomeShown)
  const change = async (next: Switches) => {
    openControl.next(next)
    // Lets work that is already queued as a microtask run before the test looks at the result.
    await Promise.resolve()
  }
  return { service, change }
}

// Score, cat and mine are there in each case; the hub is chosen first wherever it is open.
test.each([
  { switches: none, channels: [score, cat, mine], current: score },
  { switches: withoutHub, channels: [prospect, score, cat, mine], current: score },
  { switches: all, channels: [prospect, score, hub, cat, mine], current: hub },
])('the first start shows $channels and begins with $current', ({ switches, channels, current }) => {
  const { service } = startWith(switches)
  expect(service.homePageChannels.value).toEqual(channels)
  expect(service.currentHomePageChannel.value).toBe(current)
})

// In the first case the hub closes, so score becomes the preferred tab. It was visible before and
// mine is still open, so nothing moves. In the third case the hub is new and the home page isn't
// shown yet, so the hub replaces mine.
test.each<{
  name: string
  before: Switches
  chosen: HomePageChannel
  now: Switches
  current: HomePageChannel
}>([
  { name: 'stays', before: all, chosen: mine, now: withoutHub, current: mine },
  { name: 'gives way to scores when it closes', before: all, chosen: hub, now: none, current: score },
  { name: 'gives way to the hub when that opens', before: withoutHub, chosen: mine, now: all, current: hub },
  {
    name: 'gives way to the hub when it closes',
    before: all,
    chosen: prospect,
    now: { isOpenHub: true },
    current: hub,
  },
])('when the switches change, the tab in use $name', async ({ before, chosen, now, current }) => {
  const { service, change } = startWith(before)
  // Repeats the same switches, which must not count as a newly opened tab.
  await change(before)
  expect(service.setCurrentHomePageChannel(chosen)).toBe(true)
  await change(now)
  expect(service.currentHomePageChannel.value).toBe(current)
  // The tabs after a change must equal those of a fresh start with the same switches.
  expect(service.homePageChannels.value).toEqual(startWith(now).service.homePageChannels.value)
})

test('a user who already looks at a tab isn’t taken to the hub when that opens late', async () => {
  // The last argument says that the home page is already in view.
  const { service, change } = startWith(withoutHub, new Map(), () => true)
  await change(all)
  expect(service.currentHomePageChannel.value).toBe(score)
  // The hub closes again, but score is in use and still visible, so it stays.
  await change(none)
  expect(service.currentHomePageChannel.value).toBe(score)
  expect(service.setCurrentHomePageChannel(hub)).toBe(false)
})

test('the chosen tab comes back after a restart, unless it has closed', async () => {
  const phone = new Map<string, string>()
  const { service } = startWith(withoutHub, phone)
  service.setCurrentHomePageChannel(prospect)
  expect(service.setCurrentHomePageChannel(hub)).toBe(false)
  // Gives the storing of the choice a turn before the Map is read again.
  await Promise.resolve()
  expect(startWith(withoutHub, phone).service.currentHomePageChannel.value).toBe(prospect)
  // The stored prospect tab isn't in score, cat, mine, so the start falls back to score.
  expect(startWith(none, phone).service.currentHomePageChannel.value).toBe(score)
})
