/*
 * Drives the filter in a real browser through one long session, in which each step starts from the
 * selection that the previous one left. `Filter` holds that selection as a page would, while the
 * toasts and the confirm callback are recorded.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IToastService } from '#/core/contract/toast_service.ts'
import { WordHelper } from '#/core/text/word_helper.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { LeagueFilterWidget } from '#/match_score/filter/league_filter_widget.tsx'
import type { SportList } from '#/match_score/sport_list.ts'
import { createTestSportList } from '#/match_score/test_sport_list.tsx'
import '#/ui/theme/theme.ts'

/**
 * The counts add up to 18, from which the hidden numbers below follow.
 */
const leagues = [
  { id: 36, shortName: '英超', isHot: true, count: 10 },
  { id: 8, shortName: '德甲', count: 4 },
  { id: 31, shortName: '西甲', isHot: true, count: 3 },
  { id: 140, shortName: '冰岛乙', count: 1 },
]
const button = (name: string) => page.getByRole('button', { name, exact: true })
const selected = () =>
  page
    .getByRole('button', { pressed: true })
    .elements()
    .map(({ textContent }) => textContent)

interface Props {
  sport: SportList<FootballScheduleModel>
  onConfirm: (ids: readonly number[]) => void
}

function Filter({ sport, onConfirm }: Props) {
  // The widget keeps no selection itself, so the test has to store it. It starts with league 36.
  const [ids, setIds] = useState<readonly number[]>([36])
  return (
    <div style={{ position: 'fixed', inset: 0 }}>
      <LeagueFilterWidget
        options={leagues}
        selectedIds={ids}
        onSelected={setIds}
        onConfirm={() => onConfirm(ids)}
        sport={sport}
      />
    </div>
  )
}

test('what is hidden is counted at each tap, and nothing selected is no filter', async () => {
  // Grouping by first letter needs these dictionaries, so they are loaded before the widget is
  // mounted.
  await WordHelper.prepare()
  const toasts: string[] = []
  const show = (text: string) => {
    toasts.push(text)
    return () => {}
  }
  const container = servicesOf([IToastService, { show }])
  const { sport, services } = createTestSportList({ container })
  const onConfirm = vi.fn()

  mount(<Filter sport={sport} onConfirm={onConfirm} />, { services: container })
  const hidden = page.getByText('隐藏')
  // With league 36 selected, 4 + 3 + 1 matches are hidden.
  await expect.element(hidden).toHaveTextContent('隐藏 8 场')
  // The two hot leagues stand under the first heading only, so no letter group is made for them.
  expect(
    page
      .getByRole('heading')
      .elements()
      .map(({ textContent }) => textContent),
  ).toEqual(['精简', 'B', 'D'])

  // Selecting 8 and dropping 36 hides 10 + 3 + 1 matches.
  await userEvent.click(button('德甲'))
  await userEvent.click(button('英超'))
  await expect.element(hidden).toHaveTextContent('隐藏 14 场')
  // The hot button replaces the selection instead of adding to it, so league 8 is dropped.
  await userEvent.click(button('精简'))
  expect(selected()).toEqual(['英超', '西甲'])

  // League 999 is not offered, so the custom button shows a toast and leaves the selection alone.
  await services.selectedLeagues.add({ id: 999, shortName: '美职' })
  await userEvent.click(button('自选'))
  expect(toasts).toEqual(['当天没有自选赛事开出'])
  // The custom list now holds 999 and 8, of which only 8 is offered.
  await services.selectedLeagues.add({ id: 8, shortName: '德甲' })
  await userEvent.click(button('自选'))
  expect(selected()).toEqual(['德甲'])

  // Confirming an empty selection gives a toast instead of a call.
  await userEvent.click(button('全不选'))
  await userEvent.click(button('确定'))
  expect(toasts.at(-1)).toBe('至少要选择一个赛事')
  expect(onConfirm).not.toHaveBeenCalled()
  await userEvent.click(button('全选'))
  await expect.element(hidden).toHaveTextContent('隐藏 0 场')
  await userEvent.click(button('确定'))
  // The ids follow the order of `leagues`, not the order on screen, where both hot leagues come
  // first.
  expect(onConfirm).toHaveBeenCalledExactlyOnceWith([36, 8, 31, 140])
})
