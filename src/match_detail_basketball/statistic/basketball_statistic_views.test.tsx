/*
 * Mounts the players' tables and the teams' comparison in a real browser and compares the text of
 * their rows. The expected texts are Chinese, as are the titles by which the tests find the
 * controls.
 */
import { beforeAll, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { MatchNowStatisticListDecoder } from '#/match_detail_basketball/statistic/basketball_match_detail_now_statistic_model.ts'
import { BasketballMatchDetailNowTeamDataWidget } from '#/match_detail_basketball/statistic/basketball_match_detail_now_team_data_widget.tsx'
import { BasketballMatchNowTeamStatisticWidget } from '#/match_detail_basketball/statistic/basketball_match_now_team_statistic_widget.tsx'
import {
  type BasketballMatchNowTechItemModel,
  BasketballMatchNowTechKind,
  BasketballMatchNowTechSectionKind,
} from '#/match_detail_basketball/statistic/basketball_match_now_tech_model.ts'
import { installThemes } from '#/ui/theme/theme.ts'

beforeAll(() => installThemes())

const { SHOOT, CUR_TIMEOUT, CUR_FOULS } = BasketballMatchNowTechKind
const { All, Fst, Snd } = BasketballMatchNowTechSectionKind
const names = { homeTeamName: 'Bears', awayTeamName: 'Owls' }

/** The rows of the tables as texts, with a bar between the cells. */
const rows = () =>
  page
    .getByRole('row')
    .elements()
    .map((row) => [...row.children].map((cell) => cell.textContent).join('|'))

test('Players are listed with their figures, and below them what they add up to', async () => {
  // The feed has the figures in another order than the table: after the rebounds come assists,
  // fouls, steals, turnovers, blocks and points.
  const ann = '1^Ann^^^1^G^32^8^15^3^7^4^4^1^5^6^9^2^10^11^12^23^1^^+5'
  const bea = '2^Bea^^^0^SF^10^1^2^0^1^0^0^0^1^1^0^1^0^0^0^2^0^^-5'
  const model = MatchNowStatisticListDecoder.decode(`7$${ann}!${bea}$`)!
  mount(<BasketballMatchNowTeamStatisticWidget model={model} {...names} />)
  // The titles are written out here, so a column that moves without its title makes the test fail.
  const titles = '位置|时间|得分|投篮|三分|罚球|助攻|总板|抢断|盖帽|攻板|防板|失误|犯规|+/-'
  // Bea's SF has no translation and stays as it is. The away team has no players, yet keeps its
  // titles and a total of zeros.
  await expect
    .poll(rows)
    .toEqual([
      `Bears|${titles}`,
      'Ann首|后卫|32|23|8-15|3-7|4-4|9|6|10|12|1|5|11|2|+5',
      'Bea|SF|10|2|1-2|0-1|0-0|0|1|0|0|0|1|0|1|-5',
      '总计|||25|9-17|3-8|4-4|9|7|10|12|1|6|11|3|',
      `Owls|${titles}`,
      '总计|||0|0-0|0-0|0-0|0|0|0|0|0|0|0|0|',
    ])
})

/**
 * Only the home team's shots get an optional text, so one row shows a figure with brackets next to
 * one without.
 */
const item = (
  kind: BasketballMatchNowTechKind,
  name: string,
  home: number,
  away: number,
): BasketballMatchNowTechItemModel => ({
  kind,
  name,
  home: { value: home, text: `${home}`, optionalText: kind === SHOOT ? '50%' : undefined },
  away: { value: away, text: `${away}` },
})

test('The teams are compared period by period, and a period that has gone gives way to the first', async () => {
  // Fouls stand before timeouts here, though the widget must show timeouts first.
  const all = {
    kind: All,
    items: [item(SHOOT, 'Shots', 9, 7), item(CUR_FOULS, 'Fouls', 1, 2), item(CUR_TIMEOUT, 'Pauses', 3, 4)],
  }
  const first = { kind: Fst, items: [item(SHOOT, 'Shots', 5, 5)] }
  const { show } = mount(<BasketballMatchDetailNowTeamDataWidget sections={[all, first]} {...names} />)
  // Fouls and timeouts aren't in the table, which leaves a single row.
  await expect.poll(rows).toEqual(['9(50%)|Shots|7'])
  expect(document.body.textContent).toContain('3Pauses1Fouls4Pauses2Fouls')
  // The higher figure is in bold: 9 against 7 marks the home team.
  expect(page.getByRole('row').getByText('7').element().closest('b')).toBeNull()
  expect(page.getByRole('row').getByText('9(50%)').element().closest('b')).not.toBeNull()

  await userEvent.click(page.getByRole('radio', { name: '第一节' }))
  await expect.poll(rows).toEqual(['5(50%)|Shots|5'])
  // With 5 against 5 neither side is marked.
  expect(document.querySelector('td b')).toBeNull()
  // The chosen first period is replaced by the second, so the widget has to fall back to the whole
  // match.
  show(<BasketballMatchDetailNowTeamDataWidget sections={[all, { ...first, kind: Snd }]} {...names} />)
  await expect.poll(rows).toEqual(['9(50%)|Shots|7'])
})
