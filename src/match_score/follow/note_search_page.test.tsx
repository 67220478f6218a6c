/*
 * Walks one search from a failed read to a match and then to no match, in a page mounted over two
 * notes. The first read fails, a tap on the error reads again, and each later query filters the
 * notes already read.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ITimeService } from '#/core/contract/time_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure } from '#/framework/vq/result.ts'
import { NoteSearchPage } from '#/match_score/follow/note_search_page.tsx'
import { createTestSportList, scheduleOf } from '#/match_score/test_sport_list.tsx'

test('A note is found by any part of it, whatever its case, together with its match', async () => {
  const services = servicesOf([ITimeService, { now: () => new Date() }])
  const world = createTestSportList({ container: services })
  const notes = ['Many Corners', '红牌'].map((text, id) => ({
    note: { scheduleId: id, text },
    schedule: scheduleOf(id),
  }))
  // The page reads as it mounts, so this first read fails before anything is typed. The error
  // shows only after the query is filled in.
  let isReadable = false
  const load = async () => {
    if (!isReadable) throw new Failure()
    return notes
  }
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <NoteSearchPage sport={world.sport} load={load} />
    </div>,
    { services },
  )
  const field = page.getByRole('searchbox', { name: '搜索笔记内容' })
  await expect.element(field).toHaveFocus()
  expect(page.getByText(/主队/).elements()).toHaveLength(0)
  // The spaces are cut and the case is ignored: 'corner' is part of 'many corners'.
  await userEvent.fill(field, ' corner ')
  await expect.element(page.getByText('加载失败')).toBeVisible()
  isReadable = true
  await userEvent.click(page.getByText('加载失败'))
  await expect.element(page.getByText('主队0')).toBeVisible()
  expect(page.getByText('主队1').elements()).toHaveLength(0)
  await userEvent.fill(field, '黄牌')
  await expect.element(page.getByText('暂无数据')).toBeVisible()
  world.dispose()
})
