/*
 * Checks in a browser that the page loads a day only when it is opened, restores its scroll
 * position, and asks for its matches again on return. The clock is fixed, and the stubbed server
 * notes each query before it answers, so the number and order of the requests can be checked. The
 * steps build on one another, from the first day shown to another day, back again, and then to the
 * full list.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ITimeService } from '#/core/contract/time_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import type { MatchDayQuery } from '#/match_score/schedule/match_day.ts'
import { ScheduleListPage } from '#/match_score/schedule/schedule_list_page.tsx'
import { createTestSportList, scheduleOf } from '#/match_score/test_sport_list.tsx'
import '#/ui/theme/theme.ts'

const { all, hot } = FootballScheduleListType

/** Every day has 60 matches, whose ids begin with its date. The first match is over. */
const matchesOf = ({ day, listType }: MatchDayQuery) =>
  Array.from({ length: listType === hot ? 60 : 1 }, (_, index) =>
    scheduleOf(new Date(day).getUTCDate() * 100 + index, {
      status: index === 0 ? FootballMatchStatus.end : FootballMatchStatus.notStarted,
    }),
  )

const shownPanel = () => document.querySelector('[role=tabpanel]:not([inert])')!
/**
 * Looks the element up again at each call, because another panel is shown after a change of tab.
 * It goes by the computed style and so needs no class name.
 */
const scroller = () =>
  [...shownPanel().querySelectorAll('*')].find((element) => getComputedStyle(element).overflowY === 'auto')!

test('each day keeps its place and its matches while others are looked at, and brings them up to date', async () => {
  const queries: MatchDayQuery[] = []
  // This is 12:00 UTC, so the date is the 5th in both time zones.
  const now = new Date('2024-01-05T20:00:00+08:00')
  const container = servicesOf([ITimeService, { now: () => now }])
  const { sport, services, server } = createTestSportList({ container })
  server.schedule = async (query) => {
    queries.push(query)
    return matchesOf(query)
  }
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <ScheduleListPage
        sport={sport}
        title="赛程赛果"
        topTips={(list) => `仅显示#${list}#，#[显示全部]#`}
        defaultScheduleListType={hot}
        openFilter={async () => undefined}
      />
    </div>,
    { services: container },
  )
  // At first only the matches of tomorrow are loaded.
  await expect.element(page.getByText('主队601')).toBeVisible()
  expect(queries.map(({ day }) => new Date(day).getUTCDate())).toEqual([6])
  // Match 600 is over and not followed, so its row gets no handler for the star. After both taps
  // only 601 is followed.
  await userEvent.click(page.getByText('☆').nth(0))
  await userEvent.click(page.getByText('☆').nth(1))
  expect(services.follow.allFollowedScheduleIdsController.value).toEqual([601])

  scroller().scrollTop = 2000
  await userEvent.click(page.getByRole('tab', { name: '09' }))
  await expect.element(page.getByText('主队901')).toBeVisible()
  // The panel of the 6th has been emptied, so its scroll position can't survive in the document
  // and has to come from the bloc.
  expect(document.querySelectorAll('[role=tabpanel]:not(:empty)')).toHaveLength(1)
  await userEvent.click(page.getByRole('tab', { name: '06' }))
  await expect.poll(() => scroller().scrollTop).toBeGreaterThan(1900)
  // The 6th, the 9th and the 6th again: coming back shows the kept matches and still asks for
  // newer ones.
  expect(queries).toHaveLength(3)

  // The "#" marks of the tip only separate its coloured parts and don't appear in the text.
  await userEvent.click(page.getByRole('button', { name: '仅显示精简，[显示全部]' }))
  await expect.poll(() => queries.at(-1)?.listType).toBe(all)
  // The stub answers this list type with a single match, 600. The tip goes away because the full
  // list is now shown.
  await expect.element(page.getByText('主队600')).toBeVisible()
  await expect.element(page.getByText('[显示全部]')).not.toBeInTheDocument()
})
