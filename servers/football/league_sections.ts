/*
 * Assembles the league part of a match's analysis from the league matches played so far.
 * leagueSections fetches those matches once and hands the same list to the points tables, the
 * trends and the statistics by round. Both teams of the fixture get their tables twice, for part
 * 0, the full match, and part 1, the half.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import type {
  VqAnalysisPageSchema,
  VqCurrentPointsSchema,
  VqLeagueStatisticsSchema,
} from '#/match_detail_football/protos/analysis_pb.ts'
import { type AnalysedSport, share } from '../analysis/analysed_sport.ts'
import { leagueMatches, standingRows, trend } from '../analysis/league.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { footballLines } from '../season/odds.ts'
import { favouriteResult, teamName } from './analysed_football.ts'

const roundsShown = 10

/** The league's tables for the analysis. There are none before the first round of a season is over. */
export function leagueSections(
  football: Football,
  analysed: AnalysedSport,
  fixture: Fixture,
  now: number,
  lang: string,
): Pick<MessageInitShape<typeof VqAnalysisPageSchema>, 'currentPoints' | 'leaguePanlu' | 'leagueStatistics'> {
  const { homeId, awayId } = fixture
  const matches = leagueMatches(analysed, fixture, now)
  // The empty result also protects the code below, which takes for granted that there are matches.
  if (matches.length === 0) return {}
  const trendOf = (teamId: number, part: number) => trend(analysed, matches, teamId, part, lang)
  return {
    currentPoints: currentPoints(analysed, fixture, matches, lang),
    leaguePanlu: {
      homePanlus: trendOf(homeId, 0),
      awayPanlus: trendOf(awayId, 0),
      homeHalfPanlus: trendOf(homeId, 1),
      awayHalfPanlus: trendOf(awayId, 1),
    },
    leagueStatistics: leagueStatistics(football, matches),
  }
}

function currentPoints(
  analysed: AnalysedSport,
  fixture: Fixture,
  matches: readonly Fixture[],
  lang: string,
): MessageInitShape<typeof VqCurrentPointsSchema> {
  const { competition, season, homeId, awayId } = fixture
  // Both full and half are functions that give the rows for a team id. The part number is the only
  // difference between them.
  const [full, half] = [0, 1].map((part) => standingRows(analysed, fixture, matches, part, 6, lang))
  const team = (teamId: number, rowsOf: typeof full) => ({
    teamId,
    teamName: teamName(teamId, lang),
    sclassId: competition.id,
    curSeason: analysed.sport.calendar.seasonName(competition, season),
    points: rowsOf!(teamId).map((row) => ({
      name: row.name,
      total: row.played,
      win: row.won,
      draw: row.drawn,
      loss: row.lost,
      getGoal: row.scored,
      lossGoal: row.conceded,
      netGoal: row.scored - row.conceded,
      point: row.points,
      // The table of the last matches has no ranks.
      rank: row.kind === 3 ? 0 : row.rank,
      winScale: share(row.won, row.played),
      pointsKind: row.kind,
    })),
  })
  return {
    homePoints: team(homeId, full),
    awayPoints: team(awayId, full),
    halfHomePoints: team(homeId, half),
    halfAwayPoints: team(awayId, half),
  }
}

function leagueStatistics(
  football: Football,
  matches: readonly Fixture[],
): MessageInitShape<typeof VqLeagueStatisticsSchema> {
  // A Set keeps the order of first appearance, so this relies on matches running from the oldest
  // round to the newest. With rounds 0 to 13, slice keeps 4 to 13 and reverse puts 13 first.
  const rounds = [...new Set(matches.map(({ round }) => round))].slice(-roundsShown).reverse()
  return {
    statisticses: rounds.map((round) => {
      // The round was taken from these same matches, so played has at least one entry and the
      // averages never divide by zero.
      const played = matches.filter((match) => match.round === round)
      const favourites = played.map((match) => favouriteResult(football, match))
      // Each total becomes 1 over the line, 0 on it and -1 under it. A settled 2-1 against a line
      // of 2.5 gives 1. The assertion needs every match in the list to have a result.
      const totals = played.map((match) => {
        const [home, away] = football.resultOf(match)!.settled
        return Math.sign(home + away - footballLines(match).total)
      })
      // Both lists hold only signs, so an exact comparison is enough to count them.
      const countOf = (results: readonly number[], wanted: number) =>
        results.filter((result) => result === wanted).length
      // This is the mean for a match with both teams added together, not for a team, and it isn't
      // rounded. Corners of 6-3 and 5-6 give 10.
      const average = (kind: 'corners' | 'yellows') => {
        const pairs = played.map((match) => football.state(match, Number.POSITIVE_INFINITY)[kind])
        return pairs.reduce((sum, [home, away]) => sum + home + away, 0) / played.length
      }
      // Rounds are counted from 0 inside the program and shown from 1.
      return {
        round: round + 1,
        shang: countOf(favourites, 1),
        zou: countOf(favourites, 0),
        xia: countOf(favourites, -1),
        big: countOf(totals, 1),
        ou: countOf(totals, 0),
        small: countOf(totals, -1),
        avgCorner: average('corners'),
        avgYellowCard: average('yellows'),
      }
    }),
  }
}
