/*
 * Renders the full and the folded scoreboard from the same header in a browser and compares their
 * whole text. The cases go through the states of a match, with quarters and with halves, to show
 * when the clock and the half-time score appear. Each row gives the status, the number of periods,
 * both teams' points and the two expected texts.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import {
  BasketballFoldedScore,
  BasketballScoreboard,
} from '#/match_detail_basketball/header/basketball_scoreboard.tsx'

const { notStarted, second, third, halftime } = BasketballMatchStatus
const services = servicesOf([
  IAppConfigService,
  { openControl: new ValueSubject({ isOpenTeamHomepage: true } as OpenControlModel) },
])

/**
 * Each entry may be left out, which stands for a period that hasn't begun. An empty list is a
 * match without a score.
 */
type Points = [score?: number, score1?: number, score2?: number, score3?: number]

// In the third quarter the half-time score adds two quarters: 20 + 10 = 30 and 25 + 0 = 25, shown
// as (30 : 25). With halves the first value alone counts, so 40 and 30 give (40 : 30). The second
// quarter has no third value yet, so no half-time score is expected there.
test.each<[string, BasketballMatchStatus, number, Points, Points, string, string]>([
  ['not started', notStarted, 4, [], [], 'VS', 'VS'],
  ['in the second quarter', second, 4, [30, 20, 10], [25, 25, 0], '30第2节04:1225', '30第2节04:1225'],
  ['at half time', halftime, 4, [30, 20, 10], [25, 25, 0], '30中场25', '30中场25'],
  [
    'in the third quarter',
    third,
    4,
    [30, 20, 10, 0],
    [27, 25, 0, 2],
    '30第3节04:1227(30 : 25)',
    '30第3节04:1227',
  ],
  [
    'in the second of two halves',
    third,
    2,
    [45, 40, undefined, 5],
    [30, 30, undefined, 0],
    '45第3节04:1230(40 : 30)',
    '45第3节04:1230',
  ],
  [
    'in the second of two halves, told as the second quarter',
    second,
    2,
    [45, 40, 5],
    [30, 30, 0],
    '45第2节04:1230(40 : 30)',
    '45第2节04:1230',
  ],
])('a match that is %s', async (_name, status, quarterCount, home, away, board, folded) => {
  const teamOf = (name: string, orderName: string, [score, score1, score2, score3]: Points) => ({
    teamId: 1,
    name,
    orderName,
    logo: '',
    score,
    score1,
    score2,
    score3,
  })
  // The clock is set in all cases, so the half-time row also proves that it is hidden while nobody
  // plays. Months count from 0 in Date, so 4 is May and the board shows 05-11.
  const header = {
    status,
    quarterCount,
    leagueId: 1,
    remainTime: '04:12',
    matchTime: new Date(2024, 4, 11, 19, 30),
    homeTeam: teamOf('主队', '西3', home),
    awayTeam: teamOf('客队', '', away),
  } as BasketballMatchDetailHeaderModel
  mount(
    <>
      <div data-testid="board">
        <BasketballScoreboard header={header} />
      </div>
      <div data-testid="folded">
        <BasketballFoldedScore header={header} />
      </div>
    </>,
    { services },
  )
  // textContent is read at once and doesn't wait, so the test first waits until the mounted boards
  // are on the page.
  await expect.element(page.getByTestId('folded')).toBeVisible()
  const textOf = (id: string) => page.getByTestId(id).element().textContent
  // The away team has an empty orderName, which checks that no empty brackets follow its name.
  expect([textOf('board'), textOf('folded')]).toEqual([`主主队[西3]${board}05-11 19:30客客队`, folded])
})
