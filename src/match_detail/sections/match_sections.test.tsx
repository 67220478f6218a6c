/*
 * Tests in a real browser when the sections of a tab appear, move and disappear. `open` mounts a
 * tab that is still loading, with its services in memory, and each test then calls `show` with new
 * props, as a page does when data arrive. What counts is the order of the titles over time, so the
 * tests poll `titles` or record it at each change of the document.
 */
import { useEffect } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { addPersonalizationService } from '#/match_detail/sections/add_personalization_service.ts'
import { type MatchSection, MatchSections } from '#/match_detail/sections/match_sections.tsx'
import { IPersonalizationService } from '#/match_detail/sections/personalization_service.ts'

/**
 * Counts how often `Table` is mounted. A section that is thrown away and built again would raise
 * the count, while one that only gets new rows would not.
 */
const onMounted = vi.fn()
function Table({ rows }: { rows: number }) {
  useEffect(() => void onMounted(), [])
  return <p>{rows} rows</p>
}

/**
 * `events` never has data here, so its body must not be drawn. `teams` has data as soon as there
 * is a row, and its control is there even with none.
 */
function Tab({ isLoaded = true, rows }: { isLoaded?: boolean; rows: number }) {
  const sections = {
    events: { hasData: false, body: 'never' },
    teams: { control: <button type="button">Filter</button>, hasData: rows > 0, body: <Table rows={rows} /> },
  }
  return <MatchSections page="testPage" isLoaded={isLoaded} sections={sections} />
}

const open = () => {
  const services = servicesOf(
    [IStorage, memoryStorage()],
    [ICurrentUserService, { user: new ValueSubject(undefined) }],
    [IAppConfigService, { openControl: new ValueSubject({} as OpenControlModel) }],
  )
  // The tab must be registered before the mount, because `MatchSections` looks up its service
  // under this page name while it renders.
  addPersonalizationService(services, {
    page: 'testPage',
    typeName: 'TestType',
    collapseKey: 'Test.collapse',
    types: ['events', 'teams'].map((value) => ({ value, text: () => `Title of ${value}` })),
  })
  const view = mount(<Tab isLoaded={false} rows={0} />, { services })
  return { ...view, service: services.getRequired(IPersonalizationService, 'testPage') }
}
const titles = () =>
  page
    .getByRole('heading')
    .elements()
    .map((title) => title.textContent)

// The mock is shared by the whole file, so its calls are forgotten before each test.
beforeEach(() => void onMounted.mockClear())

test('a section that nobody expected any more moves nothing in sight', async () => {
  const { show } = open()
  const tab = (events: Omit<MatchSection, 'body'>) => (
    <div data-testid="scroller" style={{ height: 400, overflow: 'auto' }}>
      <MatchSections
        page="testPage"
        isLoaded
        sections={{
          events: { ...events, body: <div style={{ height: 200 }}>goal</div> },
          teams: { hasData: true, body: <div style={{ height: 2000 }}>table</div> },
        }}
      />
    </div>
  )
  show(tab({ hasData: false }))
  await expect.poll(titles).toEqual(['Title of teams'])
  show(tab({ hasData: true }))
  const table = page.getByText('table')
  // Resolves in a task after the next animation frame, so that the browser has had the chance to
  // lay out the page and report what is visible.
  const frame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
  await frame()
  // The events have data by now, but their place is in sight above the table, which they would
  // push down. So they have to wait.
  expect(titles()).toEqual(['Title of teams'])

  const scroller = page.getByTestId('scroller').element()
  // 300 pixels down, the place of the events above the table is out of sight, and they may appear.
  scroller.scrollTop = 300
  const { top } = table.element().getBoundingClientRect()
  await expect.poll(titles).toEqual(['Title of events', 'Title of teams'])
  await frame()
  // The events add a body of 200 pixels and a title above the table. The table must still stand
  // where it stood, to within half a pixel, so the scroll position has to make up for the height.
  expect(table.element().getBoundingClientRect().top).toBeCloseTo(top, 0)
})

test('on a page too short to scroll, such a section appears at once', async () => {
  const { show } = open()
  const tab = (hasData: boolean) => (
    <MatchSections
      page="testPage"
      isLoaded
      sections={{ events: { hasData, body: 'goal' }, teams: { hasData: true, body: 'table' } }}
    />
  )
  // The same change as in the test before, but with bodies of one word there is nothing to scroll,
  // so waiting until the place is out of sight could last forever.
  show(tab(false))
  await expect.poll(titles).toEqual(['Title of teams'])
  show(tab(true))
  await expect.poll(titles).toEqual(['Title of events', 'Title of teams'])
})

test.each([
  ['soon, which then stands there from the beginning', 0],
  ['late, whose place is kept', 3200],
])('a section waits for the one above it that comes %s', async (_, ms) => {
  const { show } = open()
  const teams = { hasData: true, body: 'table' }
  const seen: string[] = []
  // Polling could miss an order that shows only briefly, so the titles are recorded at every
  // change of the document.
  const observer = new MutationObserver(() => seen.push(titles().join()))
  observer.observe(document.body, { childList: true, subtree: true })
  const tab = (events: MatchSection) => (
    <MatchSections page="testPage" isLoaded sections={{ events, teams }} />
  )
  show(tab({ hasData: false, isAwaited: true, body: 'on its way' }))
  await expect.element(page.getByText('加载中...')).toBeVisible()
  await wait(ms)
  // After 3200 ms the sections below no longer wait, and the awaited section stands in its place
  // with its own loading text.
  if (ms > 0) await expect.element(page.getByText('on its way')).toBeVisible()
  show(tab({ hasData: true, body: 'goal' }))
  await expect.element(page.getByText('table')).toBeVisible()
  observer.disconnect()
  // Records without any title are dropped. A single value must be left: if the teams had ever
  // stood alone, the set would also hold `Title of teams`.
  expect(new Set(seen.filter(Boolean))).toEqual(new Set(['Title of events,Title of teams']))
})

test('a section comes with its data, lives through the next load and keeps the filter that has emptied it', async () => {
  const { show } = open()
  await expect.element(page.getByText('加载中...')).toBeVisible()
  show(<Tab rows={0} />)
  await expect.element(page.getByText('暂无数据')).toBeVisible()
  show(<Tab rows={3} />)
  await expect.element(page.getByText('3 rows')).toBeVisible()
  expect(titles()).toEqual(['Title of teams'])

  // The count so far is remembered instead of a fixed number. The next load must not add to it,
  // which proves that `Table` stayed mounted from 3 rows to 4.
  const mounts = onMounted.mock.calls.length
  show(<Tab isLoaded={false} rows={3} />)
  show(<Tab rows={4} />)
  await expect.element(page.getByText('4 rows')).toBeVisible()
  expect(onMounted).toHaveBeenCalledTimes(mounts)

  // The filter may be what has emptied the section. If the section vanished with its rows, the
  // user could not set the filter back.
  show(<Tab rows={0} />)
  await expect.element(page.getByText('暂无数据')).toBeVisible()
  await expect.element(page.getByText('Filter')).toBeVisible()
})

test('the user can have the sections without data too, in their own order, and fold them', async () => {
  const { show, service } = open()
  show(<Tab rows={1} />)
  // Reversed, the types are teams and events. The events have no data and show up only because of
  // `showDataTypeWhenNoData`.
  service.setLayout({ dataTypes: service.sections.types.toReversed(), showDataTypeWhenNoData: true })
  await expect.poll(titles).toEqual(['Title of teams', 'Title of events'])
  await page.getByRole('button', { name: 'Title of events' }).click()
  await expect
    .element(page.getByRole('button', { name: 'Title of events' }))
    .toHaveAttribute('aria-expanded', 'false')
  expect(service.collapse.collapsed.value.map(({ value }) => value)).toEqual(['events'])
})
