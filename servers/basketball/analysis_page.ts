/*
 * Builds the analysis page of one basketball match from the teams' earlier matches, the league or
 * cup tables and the expected players. The match's sport is first wrapped as an `AnalysedSport`,
 * through which the shared analysis helpers read scores, lines and team names. Past matches are
 * fetched once per team and serve both the lists and the written opinion. A cup match then gets
 * group tables, any other match gets standings and trends.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import type {
  VqAnalysisPageSchema,
  VqCupPointsSchema,
  VqCurrentPointsSchema,
} from '#/match_detail_basketball/protos/analysis_pb.ts'
import { type AnalysedSport, settled, share } from '../analysis/analysed_sport.ts'
import { groupTables, leagueMatches, standingRows, trend } from '../analysis/league.ts'
import { nextMatches, playedRow, sameLines } from '../analysis/match_rows.ts'
import type { Basketball } from '../season/basketball.ts'
import { hasHalves } from '../season/basketball_match.ts'
import type { Fixture } from '../season/calendar.ts'
import { playedMatches } from '../season/history.ts'
import { inLanguage } from '../season/names.ts'
import { analysedBasketball, lastMatches, teamName } from './analysed_basketball.ts'
import { injuries, lineups } from './expected_players.ts'
import { opinion } from './opinion.ts'

/**
 * Limits each list of past matches: those of either team and those between the two.
 */
const shownAtMost = 30

/** The analysis of a match: all that was known about the teams before it. */
export function analysisPage(
  basketball: Basketball,
  fixture: Fixture,
  now: number,
  lang: string,
): MessageInitShape<typeof VqAnalysisPageSchema> {
  const { id, competition, homeId, awayId } = fixture
  const analysed = analysedBasketball(basketball)
  const eve = basketball.eveOf(fixture, now)
  // With one team this finds that team's own matches, with two their meetings. `eve` bounds the
  // history, so pass it on rather than `now`.
  const played = (...teamIds: readonly number[]) => playedMatches(basketball, teamIds, eve, shownAtMost)
  // `settled` judges each match from the side of `teamId`, so the same match can read differently
  // in the two teams' lists. It is spread last, so its fields win over those of `playedRow` with
  // the same name.
  const rows = (teamId: number, matches: readonly Fixture[]) =>
    matches.map((match) => ({
      ...playedRow(analysed, match, lang),
      ...settled(analysed, match, teamId, lang),
    }))
  // Keeps the plain fixtures, because `opinion` needs them as well as the rows. The home team must
  // stay first: the destructuring below goes by position.
  const recent = [homeId, awayId].map((teamId) => ({ teamId, matches: played(teamId) }))
  const [homeMatches, awayMatches] = recent.map(({ teamId, matches }) => ({
    teamId,
    teamName: teamName(teamId, lang),
    matches: rows(teamId, matches),
  }))
  // The meetings are settled from the side of this match's home team, whichever team was at home
  // then. The spread at the end adds either `cupPoints` or the league sections, never both.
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

/** The league's tables. There are none before the first round of a season is over. */
function leagueSections(
  analysed: AnalysedSport,
  fixture: Fixture,
  now: number,
  lang: string,
): Pick<MessageInitShape<typeof VqAnalysisPageSchema>, 'currentPoints' | 'leaguePanlu'> {
  const { homeId, awayId } = fixture
  const matches = leagueMatches(analysed, fixture, now)
  // The empty object leaves both sections out of the page, instead of sending tables full of
  // zeros.
  if (matches.length === 0) return {}
  // Parts are 0 for the whole match, 1 for the first half and 2 for the first quarter, in the
  // order that `analysedBasketball` gives scores. A match played in halves has no score for part
  // 2, so asking for its trend would find nothing.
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
  // Standings are for part 0, the whole match. `rowsOf` is a function that gives the rows of one
  // team, so both teams draw on the same set of matches.
  const rowsOf = standingRows(analysed, fixture, matches, 0, lastMatches, lang)
  const team = (teamId: number) => ({
    teamId,
    teamName: teamName(teamId, lang),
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
  // A team that hasn't played divides by 1 and gets averages of 0 instead of NaN. With 1010 points
  // scored and 980 conceded in 10 matches, the averages are 101, 98 and 3.
  const matches = Math.max(played, 1)
  return { avgGet: scored / matches, avgLoss: conceded / matches, avgNet: (scored - conceded) / matches }
}

function cupPoints(
  analysed: AnalysedSport,
  fixture: Fixture,
  now: number,
  lang: string,
): MessageInitShape<typeof VqCupPointsSchema> {
  // The groups' tables are joined into one list, and `rank` starts again at 1 in each group. It is
  // the row's position, so it relies on `groupTables` returning sorted tables. Group 0 is named A,
  // and there are letters for four groups only.
  return {
    points: groupTables(analysed, fixture, now).flatMap(({ group, table }) =>
      table.map((row, index) => {
        // `avgNet` goes out as `avgPoint` here, while the league rows keep the name.
        const { avgGet, avgLoss, avgNet } = averages(row)
        return {
          groupName: 'ABCD'[group],
          rank: index + 1,
          teamId: row.teamId,
          teamName: teamName(row.teamId, lang),
          teamNameShort: teamName(row.teamId, lang),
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
