/*
 * Renders the pitch in a real browser and checks what depends on layout: the order of the players,
 * the fit of their names and what a tap does. Small teams are built from places and names, mounted
 * in a box 320 pixels wide and then found again by their names. Positions are measured only after
 * a name has become visible, as before that there may be nothing to measure.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { LineupTeamDetailsModel } from '#/match_detail_football/lineup/lineup_details_model.ts'
import { LineupFormationWidget } from '#/match_detail_football/lineup/lineup_formation_widget.tsx'
import { MatchDatabaseFootballPlayerInfo } from '#/pages/match_database_football.ts'
import { installThemes } from '#/ui/theme/theme.ts'

beforeAll(() => installThemes())

/** A team. Each player has the line, the place in it and the name, or just the name if the place is unknown. */
function team(...players: (readonly [siteY: number, siteX: number, name: string] | string)[]) {
  // The index is the id, so the first player of a team has id 0, which stands for a player whom
  // the servers don't know. All are captains rated 10, so each one shows both signs, with the
  // rating as '10.0'.
  const regularPlayers = players.map((player, index) => {
    const known = { playerId: index, isCaptain: true, events: [], rating: 10 }
    if (typeof player === 'string') return { ...known, name: player }
    const [siteY, siteX, name] = player
    return { ...known, siteY, siteX, name }
  })
  // The widget reads nothing of a team but its starting players, so the cast hides no field that
  // it needs.
  return { regularPlayers } as Partial<LineupTeamDetailsModel> as LineupTeamDetailsModel
}

function show(homeTeam: LineupTeamDetailsModel, awayTeam: LineupTeamDetailsModel) {
  const languageType = new ValueSubject<LanguageType | undefined>(LanguageType.mandarin)
  mount(
    <div style={{ width: 320 }}>
      <LineupFormationWidget homeTeam={homeTeam} awayTeam={awayTeam} />
    </div>,
    { services: servicesOf([IAppService, { languageType }]) },
  )
}

/**
 * The match is exact because a loose one ignores case and accepts parts of a text: 'a' would also
 * find 'A' and 'goal'.
 */
const boxOf = (name: string) => page.getByText(name, { exact: true }).element().getBoundingClientRect()

test('The teams face each other, and players without a place stand in front of their own goal', async () => {
  // 'b' comes before 'a' on purpose, so the order on the pitch has to come from the places and not
  // from the list.
  show(
    team([2, 2, 'b'], [2, 1, 'a'], [3, 0, 'c'], 'goal'),
    team([1, 1, 'GOAL'], [2, 2, 'B'], [2, 1, 'A'], [4, 0, 'C']),
  )
  await expect.element(page.getByText('goal', { exact: true })).toBeVisible()
  // From top to bottom. The away team's lines are reversed, but within a line the places still run
  // from left to right, so 'A' stays left of 'B'.
  const lines = [['goal'], ['a', 'b'], ['c'], ['C'], ['A', 'B'], ['GOAL']]
  // Sorts by the measured top and then by the left edge. This relies on the names of one line
  // having the same top.
  const seen = lines.flat().sort((first, second) => {
    const [one, other] = [boxOf(first), boxOf(second)]
    return one.top - other.top || one.left - other.left
  })
  expect(seen).toEqual(lines.flat())
})

test('Five in a line have readable names on the smallest phone', async () => {
  const names = ['塞文·塔曼曼', '亚历山大·阿诺德', 'Konstantin Papadakis', '张三', 'Trent Alexander-Arnold']
  show(team(...names.map((name, place) => [2, place, name] as const)), team())
  await expect.element(page.getByText('张三')).toBeVisible()
  const boxes = names.map(boxOf)
  for (const [place, name] of names.entries()) {
    const element = page.getByText(name, { exact: true }).element()
    expect(Number.parseFloat(getComputedStyle(element).fontSize)).toBeGreaterThanOrEqual(9)
    expect(element.scrollHeight).toBeLessThanOrEqual(element.clientHeight)
    // A name may touch its left neighbour but not overlap it.
    if (place > 0) expect(boxes[place]!.left).toBeGreaterThanOrEqual(boxes[place - 1]!.right)
    // The child nodes are the words and the `wbr` elements between them. A word broken across
    // lines would have more than one rectangle, while an empty `wbr` may have none, hence at most
    // 1.
    for (const word of element.childNodes) {
      const range = document.createRange()
      range.selectNodeContents(word)
      expect(range.getClientRects().length, `lines of ${word.textContent}`).toBeLessThanOrEqual(1)
    }
  }
  expect([boxes[0]!.left >= 0, boxes.at(-1)!.right <= 320]).toEqual([true, true])
})

test('A tap on a player opens their page, unless the servers don’t know them', async () => {
  // The mock records the call and keeps the test page from really navigating.
  const navigate = vi.spyOn(router, 'navigate').mockResolvedValue(undefined)
  show(team([1, 1, 'unknown'], [2, 1, 'known']), team())
  await userEvent.click(page.getByText('unknown'))
  // Has to be exact, as 'unknown' contains 'known'. The one call expected below is for id 1, so
  // the tap on the player with id 0 did nothing.
  await userEvent.click(page.getByText('known', { exact: true }))
  expect(navigate.mock.calls).toEqual([[new MatchDatabaseFootballPlayerInfo({ playerId: 1 })]])
})
