import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { mount } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { CompanyFilter } from '#/match_detail/odds/company_filter.tsx'
import { arrangedBy, KeptCompanyFilter } from '#/match_detail/odds/kept_company_filter.ts'
import type { LetGoalOverUnderOddsModel } from '#/match_detail/odds/let_goal_over_under_odds_model.ts'

const key = 'Test.oddsCompanyFilter.1'
const companiesOf = (...ids: number[]): LetGoalOverUnderOddsModel[] =>
  ids.map((companyId) => ({
    companyId,
    companyName: `No. ${companyId}`,
    details: [{ oddsId: companyId } as never],
  }))
const tile = (id: number) => page.getByRole('button', { name: `No. ${id}`, exact: true })

test('Bookmakers are hidden and swapped for all matches, and those of other matches keep their places', async () => {
  const storage = memoryStorage()
  await storage.put(key, { visible: [99, 3, 1], hidden: [98] })
  const filter = new KeptCompanyFilter(storage, key)
  const companies = new ValueSubject<readonly LetGoalOverUnderOddsModel[] | undefined>(undefined)
  mountAt('/match')
  mount(<CompanyFilter filter={filter} companies={companies} />)
  await userEvent.click(page.getByRole('button', { name: '公司筛选' }))
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  companies.next([...companiesOf(1, 2, 3, 4), { companyId: 5, companyName: 'Without a line', details: [] }])
  await userEvent.click(page.getByRole('button', { name: '公司筛选' }))
  const names = () =>
    [...document.querySelectorAll('[role=dialog] button')].slice(1).map(({ textContent }) => textContent)
  await expect.poll(names).toEqual(['No. 3', 'No. 1', 'No. 2', 'No. 4'])

  await expect.element(tile(1)).toBeDisabled()
  await userEvent.click(page.getByRole('button', { name: '编辑' }))
  await userEvent.click(tile(1))
  await userEvent.dragAndDrop(tile(4), tile(3), { steps: 20 })
  await expect.poll(names).toEqual(['No. 4', 'No. 2', 'No. 3', 'No. 1'])
  await expect.element(page.getByRole('dialog')).toBeVisible()

  const kept = new KeptCompanyFilter(storage, key).chosen.value
  expect(kept).toEqual({ visible: [99, 4, 2, 3], hidden: [98, 1] })
  const shown = arrangedBy(kept)(companiesOf(1, 5, 3, 99)).map(({ companyId }) => companyId)
  expect(shown).toEqual([99, 3, 5])
})

test('What can’t be read counts as nothing chosen', async () => {
  const storage = memoryStorage()
  await storage.put(key, { visible: [3, '1'], hidden: [] })
  expect(new KeptCompanyFilter(storage, key).chosen.value).toEqual({ visible: [], hidden: [] })
})
