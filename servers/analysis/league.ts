import { type Fixture, groupRounds } from '../season/calendar.ts'
import { inLanguage, type Names } from '../season/names.ts'
import { tablesOf } from '../season/play_offs.ts'
import { type Appearance, appearancesOf, type Standing, tableOf } from '../season/standings.ts'
import { type AnalysedSport, handicapWord, settled, share, totalWord } from './analysed_sport.ts'

/** The matches behind the table that the lists take their ranks from: the oldest ones first. */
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
  /** As the messages number them: all matches, those at home, those away, the last ones. */
  readonly kind: number
  readonly rank: number
}

/** Where teams stand after a part of each match: in all, at home, away and in the last `near` matches. */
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

/** How a team did against the lines: in all its matches, at home and away. */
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

/** The groups that both teams of a cup match come from, which is one before the knock-out. */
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
