/*
 * Puts together the analysis page of a football match as one protobuf message. The earlier matches
 * are looked up once and shared by the match lists, the comparison, the features and the opinions,
 * so that these sections rest on the same matches. Cup matches get group tables, and all others
 * get the league sections instead.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import type { VqAnalysisPageSchema, VqCupPointsSchema } from '#/match_detail_football/protos/analysis_pb.ts'
import type { AnalysedSport } from '../analysis/analysed_sport.ts'
import { groupTables } from '../analysis/league.ts'
import { nextMatches, playedRow, sameLines } from '../analysis/match_rows.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { isYouthLeague } from '../season/football_competitions.ts'
import { analysedFootball, historyOf, teamName } from './analysed_football.ts'
import { leagueSections } from './league_sections.ts'
import { refereeStatistics } from './referees.ts'
import { comparison, features, opinions } from './team_records.ts'

export function analysisPage(
  football: Football,
  fixture: Fixture,
  now: number,
  lang: string,
): MessageInitShape<typeof VqAnalysisPageSchema> {
  const { id, competition, homeId, awayId } = fixture
  const analysed = analysedFootball(football)
  const history = historyOf(football, fixture, now)
  const { meetings, ofHome, ofAway } = history
  // Gives the meetings and both teams' recent matches the same form of row.
  const rows = (matches: readonly Fixture[]) => matches.map((match) => playedRow(analysed, match, lang))
  // The spreads at the end decide which fields exist at all. In a youth league the condition is
  // `false`, whose spread adds nothing, so the message has neither opinions nor a referee.
  return {
    scheduleId: id,
    vsMatches: { homeTeamId: homeId, awayTeamId: awayId, matches: rows(meetings) },
    nearMatches: {
      homeMatches: { teamId: homeId, teamName: teamName(homeId, lang), matches: rows(ofHome) },
      awayMatches: { teamId: awayId, teamName: teamName(awayId, lang), matches: rows(ofAway) },
      leagueId: competition.id,
    },
    constract: comparison(football, fixture, history, lang),
    matchFeature: features(football, fixture, history, lang),
    theSamePanKou: sameLines(analysed, fixture, now, lang),
    future3Matches: nextMatches(analysed, fixture, now, lang),
    ...(competition.isCup
      ? { cupPoints: cupPoints(analysed, fixture, now, lang) }
      : leagueSections(football, analysed, fixture, now, lang)),
    ...(!isYouthLeague(competition) && {
      xinShuiRecommend: { recommend: opinions(football, fixture, history) },
      referee: refereeStatistics(football, fixture, history.eve, lang),
    }),
  }
}

function cupPoints(
  analysed: AnalysedSport,
  fixture: Fixture,
  now: number,
  lang: string,
): MessageInitShape<typeof VqCupPointsSchema> {
  // All groups end up in one flat list, but the rank comes from the place within a group and
  // starts again at 1: two groups of four give 1 to 4 twice. This relies on each table being
  // sorted already. The goal difference is worked out here, so 5 scored and 3 conceded give 2.
  return {
    points: groupTables(analysed, fixture, now).flatMap(({ table }) =>
      table.map((row, index) => ({
        teamId: row.teamId,
        teamName: teamName(row.teamId, lang),
        rank: index + 1,
        total: row.played,
        win: row.won,
        draw: row.drawn,
        loss: row.lost,
        goalGet: row.scored,
        goalLoss: row.conceded,
        goalNet: row.scored - row.conceded,
        points: row.points,
      })),
    ),
  }
}
