import type { Basketball } from './basketball.ts'
import { basketballCourse } from './basketball_course.ts'
import type { Deed, DeedKind } from './basketball_game.ts'
import type { Fixture } from './calendar.ts'

const noFigures = {
  /** For a player, the matches in which they were on the court. */
  matches: 0,
  points: 0,
  /** The opponents' points. Only teams have them. */
  conceded: 0,
  fieldGoals: 0,
  fieldShots: 0,
  threes: 0,
  threeShots: 0,
  freeThrows: 0,
  freeShots: 0,
  attackRebounds: 0,
  defenceRebounds: 0,
  assists: 0,
  blocks: 0,
  steals: 0,
  turnovers: 0,
  fouls: 0,
  /**
   * Matches with ten or more in two of these: points, rebounds, assists, blocks, steals. A triple double has three of
   * them.
   */
  doubleDoubles: 0,
  tripleDoubles: 0,
}

/** The figures of a player or a team over several matches. */
export type BasketballFigures = typeof noFigures

export interface BasketballSeason {
  /** Both maps are by id. */
  readonly teams: ReadonlyMap<number, BasketballFigures>
  readonly players: ReadonlyMap<number, BasketballFigures>
}

const counted: Partial<Record<DeedKind, keyof BasketballFigures>> = {
  attackRebound: 'attackRebounds',
  defenceRebound: 'defenceRebounds',
  assist: 'assists',
  block: 'blocks',
  steal: 'steals',
  turnover: 'turnovers',
  foul: 'fouls',
}

function count(figures: BasketballFigures, { kind, points }: Deed): void {
  const name = counted[kind]
  if (name) figures[name]++
  const isIn = points > 0 ? 1 : 0
  figures.points += points
  if (kind === 'freeThrow') {
    figures.freeShots++
    figures.freeThrows += isIn
  } else if (kind === 'layup' || kind === 'jumper' || kind === 'three') {
    figures.fieldShots++
    figures.fieldGoals += isIn
    if (kind !== 'three') return
    figures.threeShots++
    figures.threes += isIn
  }
}

const names = Object.keys(noFigures) as (keyof BasketballFigures)[]

function add(sums: Map<number, BasketballFigures>, id: number, figures: BasketballFigures): void {
  const sum = sums.get(id)
  if (!sum) sums.set(id, { ...figures })
  else for (const name of names) sum[name] += figures[name]
}

/** The figures of all teams and players. They are counted from the same events as on the pages of these matches. */
export function basketballFigures(basketball: Basketball, matches: readonly Fixture[]): BasketballSeason {
  const teams = new Map<number, BasketballFigures>()
  const players = new Map<number, BasketballFigures>()
  for (const fixture of matches) {
    const game = basketballCourse(fixture, basketball.pastTimeline(fixture), Number.POSITIVE_INFINITY)
    const played = [...game.home, ...game.away].filter(({ seconds }) => seconds > 0)
    const figures = new Map(played.map(({ player }) => [player, { ...noFigures }]))
    for (const deed of game.deeds) if (deed.player) count(figures.get(deed.player)!, deed)
    for (const [player, own] of figures) {
      add(teams, player.teamId, own)
      const { points, attackRebounds, defenceRebounds, assists, blocks, steals } = own
      const high = [points, attackRebounds + defenceRebounds, assists, blocks, steals].filter((it) => it > 9)
      const doubles = { doubleDoubles: Number(high.length > 1), tripleDoubles: Number(high.length > 2) }
      add(players, player.id, { ...own, matches: 1, ...doubles })
    }
    const { score } = basketball.resultOf(fixture)!
    add(teams, fixture.homeId, { ...noFigures, matches: 1, conceded: score[1] })
    add(teams, fixture.awayId, { ...noFigures, matches: 1, conceded: score[0] })
  }
  return { teams, players }
}
