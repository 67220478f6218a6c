import { type Fixture, groupRounds } from '../season/calendar.ts'
import { inLanguage, type Names } from '../season/names.ts'
import { tablesOf } from '../season/play_offs.ts'
import { type Appearance, appearancesOf, type Standing, tableOf } from '../season/standings.ts'
import { type AnalysedSport, handicapWord, settled, share, totalWord } from './analysed_sport.ts'

/** The matches that the ranks in the match lists are counted from, the oldest first. */
export function leagueMatches({ sport }: AnalysedSport, fixture: Fixture, now: number): Fixture[] {
  const { competition, startsAt } = fixture
  const { calendar } = sport
  const at = Math.min(startsAt, now)
  const { season, rounds } = calendar.over(competition, at)
  return calendar
    .roundsIn(competition, season, rounds)
    .flat()
    .filter((match) => match.stage === 'league' && sport.resultOf(match))
}

const kinds: readonly { name: Names; kind: number }[] = [
  { name: ['总', '總', 'All'], kind: 0 },
  { name: ['主', '主', 'Home'], kind: 1 },
  { name: ['客', '客', 'Away'], kind: 2 },
]

export interface StandingRow extends Standing {
  readonly name: string
  /** Which matches the row counts: 0 all, 1 those at home, 2 those away, 3 the last ones. */
  readonly kind: number
  readonly rank: number
}

/**
 * A team's rows in four tables: of all matches, at home, away and of each team's last `near` matches. They count the
 * score of one part of each match.
 */
export function standingRows(
  { scores, sport }: AnalysedSport,
  { competition }: Pick<Fixture, 'competition'>,
  matches: readonly Fixture[],
  part: number,
  near: number,
  lang: string,
): (teamId: number) => StandingRow[] {
  const pairs = matches.map((match) => appearancesOf(match, scores(match)[part]!))
  const all = pairs.flat()
  const { teamIds } = competition
  const last = teamIds.flatMap((teamId) => all.filter((it) => it.teamId === teamId).slice(-near))
  const tables: readonly (readonly Appearance[])[] = [
    all,
    pairs.map(([home]) => home),
    pairs.map(([, away]) => away),
    last,
  ]
  const ranked = tables.map((appearances) =>
    tablesOf(competition, tableOf(teamIds, appearances, sport.calendar.order)),
  )
  const names = [
    ...kinds.map(({ name }) => inLanguage(name, lang)),
    inLanguage([`近${near}`, `近${near}`, `Last ${near}`], lang),
  ]
  return (teamId) =>
    ranked.map((conferences, kind) => {
      const isTeam = (row: Standing) => row.teamId === teamId
      const table = conferences.find((rows) => rows.some(isTeam))!
      return { ...table.find(isTeam)!, name: names[kind]!, kind, rank: table.findIndex(isTeam) + 1 }
    })
}

/** How a team's matches ended against the bookmaker's lines: all of them, those at home and those away. */
export function trend(
  analysed: AnalysedSport,
  matches: readonly Fixture[],
  teamId: number,
  part: number,
  lang: string,
) {
  const played = matches
    .filter(({ homeId, awayId }) => homeId === teamId || awayId === teamId)
    .map((match) => {
      const { letgoal, ou } = settled(analysed, match, teamId, lang)
      return { isHome: match.homeId === teamId, handicap: letgoal[part]!.result, total: ou[part]!.result }
    })
    .reverse()
  const panlus = kinds.map(({ name, kind }) => {
    const counted = played.filter(({ isHome }) => kind === 0 || isHome === (kind === 1))
    const handicaps = (difference: number) =>
      counted.filter(({ handicap }) => handicap === handicapWord(difference, lang)).length
    const totals = (difference: number) =>
      counted.filter(({ total }) => total === totalWord(difference, lang)).length
    return {
      name: inLanguage(name, lang),
      win: handicaps(1),
      zou: handicaps(0),
      loss: handicaps(-1),
      winScale: share(handicaps(1), counted.length),
      over: totals(1),
      zouOu: totals(0),
      under: totals(-1),
      overScale: share(totals(1), counted.length),
      underScale: share(totals(-1), counted.length),
    }
  })
  return {
    teamId,
    teamName: inLanguage(analysed.teamName(teamId), lang),
    panlus,
    near6Letgoal: played.slice(0, 6).map(({ handicap }) => handicap),
    near6Ou: played.slice(0, 6).map(({ total }) => total),
  }
}

/** The tables of the groups that the two teams of a cup match come from. Before the knock-out both share one group. */
export function groupTables({ sport, scores }: AnalysedSport, fixture: Fixture, now: number) {
  const { competition, season, homeId, awayId } = fixture
  const { calendar } = sport
  const eve = sport.eveOf(fixture, now)
  const groups = [homeId, awayId].map((teamId) =>
    [0, 1, 2, 3].find((group) => calendar.teamsOf(competition, season, group).includes(teamId)),
  )
  return [...new Set(groups)].map((group) => {
    const matches = calendar
      .roundsIn(competition, season, groupRounds)
      .flat()
      .filter((match) => match.group === group && sport.hadEnded(match, eve))
    return {
      group: group!,
      table: tableOf(
        calendar.teamsOf(competition, season, group),
        matches.flatMap((match) => appearancesOf(match, scores(match)[0]!)),
        calendar.order,
      ),
    }
  })
}
