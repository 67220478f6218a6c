/*
 * Writes a league's basketball figures as text feeds, with cells joined by '^'. Both exported
 * functions first let figuresOf choose the part of the season and its sums. The team feed then
 * prints averages in a fixed order, while the player feed takes its titles, cells and sort key
 * from one entry of a table of rankings, so a new ranking needs only a new entry at the end.
 */
import { share } from '../analysis/analysed_sport.ts'
import { teamName } from '../basketball/analysed_basketball.ts'
import { records, sections } from '../http/text_feed.ts'
import type { Basketball } from '../season/basketball.ts'
import type { BasketballFigures } from '../season/basketball_figures.ts'
import { type Competition, teamIdOfPlayer } from '../season/competition.ts'
import { inLanguage, type Names, words } from '../season/names.ts'
import { player } from '../season/players.ts'
import { Period, periodsOf } from './basketball_schedule.ts'

type Query = Readonly<Partial<Record<string, string>>>

/**
 * `kind` is compared as text with the periods that the league has, and anything else means the
 * regular season. For a league with play-offs, '2' gives the periods "1,false^2,true" and the
 * play-off sums.
 */
function figuresOf(basketball: Basketball, league: Competition, season: number, now: number, kind?: string) {
  const period = periodsOf(league).find((it) => String(it) === kind) ?? Period.regular
  const sums = period === Period.regular ? basketball.figures : basketball.playOffFigures
  return {
    periods: periodsOf(league)
      .map((it) => `${it},${it === period}`)
      .join('^'),
    ...sums.of(league, season, now),
  }
}

const percent = (made: number, tried: number) => `${share(made, tried).toFixed(1)}%`
/**
 * Needs at least one match, since 0 / 0 would print as NaN. For example, 25 points in 2 matches
 * give "12.5".
 */
const average = (sum: number, { matches }: BasketballFigures) => (sum / matches).toFixed(1)
const reboundsOf = ({ attackRebounds, defenceRebounds }: BasketballFigures) =>
  attackRebounds + defenceRebounds

/** Each team's figures per match. */
export function teamFigures(
  basketball: Basketball,
  league: Competition,
  season: number,
  now: number,
  { kind, lang = '' }: Query,
): string {
  const { periods, teams } = figuresOf(basketball, league, season, now, kind)
  const rows = [...teams].map(([teamId, its]) => {
    // These follow the shares in this order, each as an average per match. The team's id comes
    // last in the row.
    const sums = [reboundsOf(its), its.assists, its.blocks, its.steals, its.turnovers, its.fouls]
    return [
      teamName(teamId, lang),
      its.matches,
      average(its.points, its),
      average(its.conceded, its),
      percent(its.fieldGoals, its.fieldShots),
      percent(its.threes, its.threeShots),
      percent(its.freeThrows, its.freeShots),
      ...sums.map((sum) => average(sum, its)),
      teamId,
    ].join('^')
  })
  return sections(periods, records(rows))
}

/**
 * `titles` and `cells` must have the same length and order, since playerRanking puts them in the
 * same columns.
 */
interface Ranking {
  readonly titles: readonly Names[]
  readonly cells: (figures: BasketballFigures) => readonly (number | string)[]
  /** The figure that players are ranked by. */
  readonly by: (figures: BasketballFigures) => number
}

/**
 * A total and its average: 30 points in 4 matches give the cells 30 and "7.5". The comma adds the
 * second title.
 */
const summed = (title: string, by: Ranking['by']): Ranking => ({
  titles: words(`${title}, 场均 場均 Average`),
  cells: (figures) => [by(figures), average(by(figures), figures)],
  by,
})

/**
 * The types don't tie the two names together, so each call must pair the goals with their own
 * shots. Players rank by goals made, not by share: 10 of 30 comes before 9 of 10.
 */
const shots = (
  made: 'fieldGoals' | 'threes' | 'freeThrows',
  tried: 'fieldShots' | 'threeShots' | 'freeShots',
): Ranking => ({
  titles: words('命中 Made, 出手 Tried, 命中率 Share'),
  cells: (figures) => [figures[made], figures[tried], percent(figures[made], figures[tried])],
  by: (figures) => figures[made],
})

const often = (title: string, by: Ranking['by']): Ranking => ({
  titles: words(title),
  cells: (figures) => [by(figures)],
  by,
})

/** The rankings in the order of their numbers, which start at 1. */
const rankings: readonly Ranking[] = [
  summed('得分 Points', ({ points }) => points),
  shots('fieldGoals', 'fieldShots'),
  shots('threes', 'threeShots'),
  shots('freeThrows', 'freeShots'),
  {
    ...summed('篮板 籃板 Rebounds', reboundsOf),
    titles: words('前场 前場 Attack, 后场 後場 Defence, 总计 總計 Total, 场均 場均 Average'),
    // Four cells for the four titles above; only `by` is still the one from `summed`.
    cells: (figures) => [
      figures.attackRebounds,
      figures.defenceRebounds,
      reboundsOf(figures),
      average(reboundsOf(figures), figures),
    ],
  },
  summed('助攻 Assists', ({ assists }) => assists),
  summed('盖帽 蓋帽 Blocks', ({ blocks }) => blocks),
  summed('抢断 搶斷 Steals', ({ steals }) => steals),
  summed('失误 失誤 Turnovers', ({ turnovers }) => turnovers),
  summed('犯规 犯規 Fouls', ({ fouls }) => fouls),
  often('两双 兩雙 Doubles', ({ doubleDoubles }) => doubleDoubles),
  often('三双 三雙 Triples', ({ tripleDoubles }) => tripleDoubles),
]

/**
 * The titles of the three cells that start each player's row, whatever the ranking.
 */
const everybody = words('球员 球員 Player, 球队 球隊 Team, 场次 場次 Matches')
const rankedAtMost = 100

/** The best players by one of their figures. */
export function playerRanking(
  basketball: Basketball,
  league: Competition,
  season: number,
  now: number,
  { kind, Type, lang = '' }: Query,
): string {
  const { periods, players } = figuresOf(basketball, league, season, now, kind)
  // A missing or unknown number falls back to the first ranking, by points.
  const { titles, cells, by } = rankings[Number(Type) - 1] ?? rankings[0]!
  // Players with nothing to count are left out. The sort is stable, so equal players keep the
  // order they have in the sums.
  const ranked = [...players]
    .filter(([, figures]) => by(figures) > 0)
    .sort(([, a], [, b]) => by(b) - by(a))
    .slice(0, rankedAtMost)
  // The last section has no title row, so its first record belongs to the second record of the
  // table.
  return sections(
    periods,
    records([
      [...everybody, ...titles].map((title) => inLanguage(title, lang)).join('^'),
      ...ranked.map(([id, figures]) =>
        [
          inLanguage(player(id).names, lang),
          teamName(teamIdOfPlayer(id), lang),
          figures.matches,
          ...cells(figures),
        ].join('^'),
      ),
    ]),
    records(ranked.map(([id]) => `${id}^${teamIdOfPlayer(id)}`)),
  )
}
