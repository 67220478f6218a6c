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
import { addPersonalizationService } from '#/match_detail/sections/add_personalization_service.ts'
import { MatchSections } from '#/match_detail/sections/match_sections.tsx'
import { IPersonalizationService } from '#/match_detail/sections/personalization_service.ts'

const onMounted = vi.fn()
function Table({ rows }: { rows: number }) {
  useEffect(() => void onMounted(), [])
  return <p>{rows} rows</p>
}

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

beforeEach(() => void onMounted.mockClear())

test('a section comes with its data, lives through the next load and keeps the filter that has emptied it', async () => {
  const { show } = open()
  await expect.element(page.getByText('加载中...')).toBeVisible()
  show(<Tab rows={0} />)
  await expect.element(page.getByText('暂无数据')).toBeVisible()
  show(<Tab rows={3} />)
  await expect.element(page.getByText('3 rows')).toBeVisible()
  expect(titles()).toEqual(['Title of teams'])

  const mounts = onMounted.mock.calls.length
  show(<Tab isLoaded={false} rows={3} />)
  show(<Tab rows={4} />)
  await expect.element(page.getByText('4 rows')).toBeVisible()
  expect(onMounted).toHaveBeenCalledTimes(mounts)

  show(<Tab rows={0} />)
  await expect.element(page.getByText('暂无数据')).toBeVisible()
  await expect.element(page.getByText('Filter')).toBeVisible()
})

test('the user can have the sections without data too, in their own order, and fold them', async () => {
  const { show, service } = open()
  show(<Tab rows={1} />)
  service.setLayout({ dataTypes: service.sections.types.toReversed(), showDataTypeWhenNoData: true })
  await expect.poll(titles).toEqual(['Title of teams', 'Title of events'])
  await page.getByRole('button', { name: 'Title of events' }).click()
  await expect
    .element(page.getByRole('button', { name: 'Title of events' }))
    .toHaveAttribute('aria-expanded', 'false')
  expect(service.collapse.collapsed.value.map(({ value }) => value)).toEqual(['events'])
})
