import type { MessageInitShape } from '@bufbuild/protobuf'
import type {
  VqAnalysisPageSchema,
  VqCupPointsSchema,
  VqCurrentPointsSchema,
  VqInjurySchema,
  VqLineupSchema,
  VqXinShuiRecommendSchema,
} from '#/match_detail_basketball/protos/analysis_pb.ts'
import { type AnalysedSport, settled, share } from '../analysis/analysed_sport.ts'
import { groupTables, leagueMatches, standingRows, trend } from '../analysis/league.ts'
import { nextMatches, playedRow, sameLines } from '../analysis/match_rows.ts'
import type { Basketball } from '../season/basketball.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import { hasHalves } from '../season/basketball_match.ts'
import { type Fixture, pairOf } from '../season/calendar.ts'
import { playedMatches } from '../season/history.ts'
import { inLanguage, type Names } from '../season/names.ts'
import { basketballOddsBefore } from '../season/odds.ts'
import { type Player, squad } from '../season/players.ts'
import { between, pick } from '../season/random.ts'

const shownAtMost = 30
const near = 10

const name = (teamId: number, lang: string) => inLanguage(basketballTeamName(teamId), lang)

/** Of a match's points, by the parts that have a result. */
const partShares = [1, 0.5, 0.25]

const analysedBasketball = (basketball: Basketball): AnalysedSport => ({
  sport: basketball,
  teamName: basketballTeamName,
  scores: (fixture) => {
    const { quarters } = basketball.outcomeOf(fixture)
    const half = pairOf((side) => quarters[0]![side] + quarters[1]![side])
    const { score } = basketball.resultOf(fixture)!
    return hasHalves(fixture) ? [score, half] : [score, half, quarters[0]!]
  },
  lines: (fixture, bookmakerId, at, part) => {
    const { handicap, total } = basketballOddsBefore(fixture, bookmakerId, at, partShares[part])
    return { handicap: handicap.line!, total: total.line! }
  },
})

/** All that was known about the teams before the match. */
export function analysisPage(
  basketball: Basketball,
  fixture: Fixture,
  now: number,
  lang: string,
): MessageInitShape<typeof VqAnalysisPageSchema> {
  const { id, competition, homeId, awayId } = fixture
  const analysed = analysedBasketball(basketball)
  const eve = basketball.eveOf(fixture, now)
  const played = (...teamIds: readonly number[]) => playedMatches(basketball, teamIds, eve, shownAtMost)
  const rows = (teamId: number, matches: readonly Fixture[]) =>
    matches.map((match) => ({
      ...playedRow(analysed, match, lang),
      ...settled(analysed, match, teamId, lang),
    }))
  const recent = [homeId, awayId].map((teamId) => ({ teamId, matches: played(teamId) }))
  const [homeMatches, awayMatches] = recent.map(({ teamId, matches }) => ({
    teamId,
    teamName: name(teamId, lang),
    matches: rows(teamId, matches),
  }))
  return {
    scheduleId: id,
    vsMatches: { homeTeamId: homeId, awayTeamId: awayId, matches: rows(homeId, played(homeId, awayId)) },
    nearMatches: { homeMatches, awayMatches },
    theSamePanKou: sameLines(analysed, fixture, now, lang),
    future3Matches: nextMatches(analysed, fixture, now, lang),
    lineup: lineups(fixture, lang),
    injury: injuries(fixture, lang),
    xinShuiRecommend: opinion(analysed, recent, lang),
    ...(competition.isCup
      ? { cupPoints: cupPoints(analysed, fixture, now, lang) }
      : leagueSections(analysed, fixture, now, lang)),
  }
}

/** Nothing before a season's first round is over. */
function leagueSections(
  analysed: AnalysedSport,
  fixture: Fixture,
  now: number,
  lang: string,
): Pick<MessageInitShape<typeof VqAnalysisPageSchema>, 'currentPoints' | 'leaguePanlu'> {
  const { homeId, awayId } = fixture
  const matches = leagueMatches(analysed, fixture, now)
  if (matches.length === 0) return {}
  const parts = hasHalves(fixture) ? [0, 1] : [0, 1, 2]
  return {
    currentPoints: currentPoints(analysed, fixture, matches, lang),
    leaguePanlu: {
      nearList: parts.map((kind) => ({
        kind,
        countType: 2,
        homePanlus: trend(analysed, matches, homeId, kind, lang),
        awayPanlus: trend(analysed, matches, awayId, kind, lang),
      })),
    },
  }
}

function currentPoints(
  analysed: AnalysedSport,
  fixture: Fixture,
  matches: readonly Fixture[],
  lang: string,
): MessageInitShape<typeof VqCurrentPointsSchema> {
  const { competition, homeId, awayId } = fixture
  const rowsOf = standingRows(analysed, fixture, matches, 0, near, lang)
  const team = (teamId: number) => ({
    teamId,
    teamName: name(teamId, lang),
    leagueId: competition.id,
    leagueName: inLanguage(competition.shortName, lang),
    points: rowsOf(teamId).map((row) => ({
      name: row.name,
      total: row.played,
      win: row.won,
      loss: row.lost,
      ...averages(row),
      rank: row.rank,
      winScale: share(row.won, row.played),
      pointKind: row.kind,
    })),
  })
  return { homePoints: team(homeId), awayPoints: team(awayId) }
}

function averages({ scored, conceded, played }: { scored: number; conceded: number; played: number }) {
  const matches = Math.max(played, 1)
  return { avgGet: scored / matches, avgLoss: conceded / matches, avgNet: (scored - conceded) / matches }
}

function cupPoints(
  analysed: AnalysedSport,
  fixture: Fixture,
  now: number,
  lang: string,
): MessageInitShape<typeof VqCupPointsSchema> {
  return {
    points: groupTables(analysed, fixture, now).flatMap(({ group, table }) =>
      table.map((row, index) => {
        const { avgGet, avgLoss, avgNet } = averages(row)
        return {
          groupName: 'ABCD'[group],
          rank: index + 1,
          teamId: row.teamId,
          teamName: name(row.teamId, lang),
          teamNameShort: name(row.teamId, lang),
          total: row.played,
          win: row.won,
          lose: row.lost,
          avgGet,
          avgLoss,
          avgPoint: avgNet,
          winRate: share(row.won, row.played),
        }
      }),
    ),
  }
}

const starters = 5
const squadSize = 12

const positions: readonly Names[] = [
  ['后卫', '後衛', 'G'],
  ['前锋', '前鋒', 'F'],
  ['中锋', '中鋒', 'C'],
]
/** Two guards, two forwards and a centre begin. */
const positionOf = (place: number, lang: string) => inLanguage(positions[Math.floor((place % 5) / 2)]!, lang)

function lineups({ homeId, awayId }: Fixture, lang: string): MessageInitShape<typeof VqLineupSchema> {
  const team = (teamId: number) => {
    const players = squad(teamId, squadSize).map((member, place) => ({
      playerId: member.id,
      name: inLanguage(member.names, lang),
      position: positionOf(place, lang),
      // The newest one has no number yet.
      number: place === squadSize - 1 ? undefined : member.shirtNumber,
    }))
    return {
      teamId,
      teamName: name(teamId, lang),
      regularPlayers: players.slice(0, starters),
      backupPlayers: players.slice(starters),
    }
  }
  return { homeLineup: team(homeId), awayLineup: team(awayId) }
}

const reasons = [
  { reason: ['膝伤', '膝傷', 'Knee'], remarks: ['预计缺阵两周', '預計缺陣兩週', 'Out for two weeks'] },
  { reason: ['踝伤', '踝傷', 'Ankle'], remarks: ['出战成疑', '出戰成疑', 'Doubtful'] },
  { reason: ['停赛', '停賽', 'Banned'], remarks: ['停赛一场', '停賽一場', 'For one match'] },
] satisfies { reason: Names; remarks: Names }[]

/** Of those who stand in no line-up. */
function injuries(fixture: Fixture, lang: string): MessageInitShape<typeof VqInjurySchema> {
  const missing = (teamId: number) =>
    squad(teamId, squadSize + between(0, 3, 90, fixture.id, teamId)).slice(squadSize)
  const told = (member: Player, place: number) => {
    const { reason, remarks } = pick(reasons, 91, fixture.id, member.id)
    return {
      teamId: member.teamId,
      teamName: name(member.teamId, lang),
      playerName: inLanguage(member.names, lang),
      position: positionOf(place, lang),
      reason: inLanguage(reason, lang),
      remarks: inLanguage(remarks, lang),
      playerId: member.id,
      playerNumber: member.shirtNumber,
    }
  }
  return { injuryPlayers: [fixture.homeId, fixture.awayId].flatMap((teamId) => missing(teamId).map(told)) }
}

/** A line for each team, and one on both. */
function opinion(
  analysed: AnalysedSport,
  recent: readonly { teamId: number; matches: readonly Fixture[] }[],
  lang: string,
): MessageInitShape<typeof VqXinShuiRecommendSchema> {
  const teams = recent.map(({ teamId, matches }) => {
    const last = matches.slice(0, near)
    const points = last.map((match) => {
      const [home, away] = analysed.scores(match)[0]!
      return match.homeId === teamId ? [home, away] : [away, home]
    })
    const average = (side: 0 | 1) =>
      (points.reduce((sum, pair) => sum + pair[side]!, 0) / Math.max(last.length, 1)).toFixed(1)
    return {
      teamId,
      teamName: name(teamId, lang),
      last,
      won: points.map(([own, other]) => own! > other!),
      scored: average(0),
      conceded: average(1),
    }
  })
  const won = (results: readonly boolean[]) => results.filter(Boolean).length
  const lines = teams.map(
    ({ teamName, last, won: results, scored, conceded }): Names => [
      `${teamName}近${last.length}场${won(results)}胜${last.length - won(results)}负，场均得${scored}分，失${conceded}分。`,
      `${teamName}近${last.length}場${won(results)}勝${last.length - won(results)}負，場均得${scored}分，失${conceded}分。`,
      `${teamName} won ${won(results)} of the last ${last.length} and had ${scored} points to ${conceded} on average.`,
    ],
  )
  const [home, away] = teams
  const better = won(home!.won) >= won(away!.won) ? home! : away!
  const both: Names = [
    `${better.teamName}近况更佳。`,
    `${better.teamName}近況更佳。`,
    `${better.teamName} did better lately.`,
  ]
  const shown = 6
  return {
    nearStates: teams.map(({ teamId, teamName, last, won: results }) => {
      const words = last.slice(0, shown).map((match) => settled(analysed, match, teamId, lang))
      return {
        teamId,
        teamName,
        nearResults: results
          .slice(0, shown)
          .map((isWon) => inLanguage(isWon ? ['胜', '勝', 'W'] : ['负', '負', 'L'], lang))
          .join(''),
        nearPanlu: words.map(({ letgoal }) => letgoal[0]!.result).join(''),
        nearOuPanlu: words.map(({ ou }) => ou[0]!.result).join(''),
      }
    }),
    remarks: [...lines, both].map((line) => inLanguage(line, lang)).join('\n'),
  }
}
