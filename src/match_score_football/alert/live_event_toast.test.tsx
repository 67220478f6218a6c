/*
 * Runs the popup in a real browser page, with a router host around it and a fixed time. It checks
 * the texts of the cards, the limit on how many are shown and what a tap does.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ITimeService } from '#/core/contract/time_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { LiveEventModel } from '#/match/live/live_event_model.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { LiveEventToast } from '#/match_score_football/alert/live_event_toast.tsx'
import { FootballLiveChangeType } from '#/match_score_football/type/football_live_change_type.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'

const { homeScore, awayRedCard } = FootballLiveChangeType
const { secondHalf, half } = FootballMatchStatus
const now = new Date('2024-01-05T21:00:00')

/**
 * The half in play began 12 minutes before `now`. There is no away score, so the card has to fill
 * in 0.
 */
const eventOf = (id: number, changeType: FootballLiveChangeType, status = secondHalf) => {
  const match = {
    id,
    status,
    matchTime: now,
    actualStartTime: new Date(now.getTime() - 12 * 60_000),
    homeTeam: `主队${id}`,
    awayTeam: `客队${id}`,
    homeScore: 2,
  }
  return new LiveEventModel({ match, league: { id: 36, shortName: '英超' } }, { id }, new Set([changeType]))
}

test('Three cards at a time tell who has scored; a tap opens the match', async () => {
  // With a fixed time the minute on the cards does not depend on when the test runs.
  const services = servicesOf([ITimeService, { now: () => now }])
  PageRouter.register({
    ...route(declarePage()('Home'), () => 'home'),
    ...route(FootballMatchDetail, ({ matchId }) => `match ${matchId}`),
  })
  router.setNewRoutePath(new RoutePageStack('/'))
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <RouterHost isLoggedIn loginPage={() => null} homeLocation="/home" failure={() => 'failure'} />
    </div>,
    { services },
  )
  // Four events are one more than fit, so the last has to wait.
  const events = [
    eventOf(1, homeScore),
    eventOf(2, awayRedCard, half),
    eventOf(3, homeScore),
    eventOf(4, homeScore),
  ]
  LiveEventToast.show(events)
  const cards = page.getByRole('status').getByRole('button')
  // Names and scores run together: `主队12客队10` is home team 1 with 2 goals and away team 1 with 0.
  // The minute is 45 + 12 = 57. The red card at half-time shows a word for the state and no
  // scores.
  await expect
    .poll(() => cards.elements().map(({ textContent }) => textContent))
    .toEqual(["英超57'主队12客队10", '英超中主队2客队2', "英超57'主队32客队30"])
  await userEvent.click(cards.nth(1))
  await expect.element(page.getByText('match 2')).toBeVisible()
  // The tap took event 2 away, so event 4 moved up to the third place, which is index 2.
  await expect.element(cards.nth(2)).toHaveTextContent('主队4')
})
