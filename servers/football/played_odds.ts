/*
 * Shows how earlier matches ended against the lines of two bookmakers, for the meetings of two
 * teams and for the recent matches of each. The matches come from historyOf, and oddsOf settles
 * each one twice per bookmaker: with the opening odds and with the later ones.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import type {
  VqNearMatchesSchema,
  VqVsMatchesSchema,
  VqVsOddsDataSchema,
} from '#/match_detail_football/protos/analysis_pb.ts'
import { type AnalysedSport, crownId, openingOf, otherId, settled } from '../analysis/analysed_sport.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { analysedFootball, historyOf } from './analysed_football.ts'

/**
 * The place in this list, 0 or 1, is sent as the company, not the bookmaker's id. Changing the
 * order would swap the two in the message.
 */
const companies = [crownId, otherId]

/** How earlier matches ended against the lines of two bookmakers. */
function oddsOf(
  analysed: AnalysedSport,
  teamId: number,
  matches: readonly Fixture[],
  lang: string,
): MessageInitShape<typeof VqVsOddsDataSchema>[] {
  return matches.map((match) => ({
    id: match.id,
    companyOddsList: companies.map((bookmakerId, company) => {
      // Passing the opening moment settles against the first odds. The next call leaves the moment
      // out and relies on the default of settled.
      const first = settled(analysed, match, teamId, lang, bookmakerId, openingOf(match))
      const real = settled(analysed, match, teamId, lang, bookmakerId)
      return {
        company,
        firstLetgoal: first.letgoal,
        firstOu: first.ou,
        realLetgoal: real.letgoal,
        realOu: real.ou,
      }
    }),
  }))
}

export function meetingOdds(
  football: Football,
  fixture: Fixture,
  now: number,
  lang: string,
): MessageInitShape<typeof VqVsMatchesSchema> {
  // Meetings are judged from the side of this match's home team, even where it played away.
  const { homeId, awayId } = fixture
  const { meetings } = historyOf(football, fixture, now)
  return {
    homeTeamId: homeId,
    awayTeamId: awayId,
    odds: oddsOf(analysedFootball(football), homeId, meetings, lang),
  }
}

export function recentOdds(
  football: Football,
  fixture: Fixture,
  now: number,
  lang: string,
): MessageInitShape<typeof VqNearMatchesSchema> {
  const { homeId, awayId } = fixture
  const analysed = analysedFootball(football)
  // Each list is settled for the team it belongs to, so a match found in both lists can have
  // opposite results.
  const { ofHome, ofAway } = historyOf(football, fixture, now)
  return {
    homeMatches: { teamId: homeId, odds: oddsOf(analysed, homeId, ofHome, lang) },
    awayMatches: { teamId: awayId, odds: oddsOf(analysed, awayId, ofAway, lang) },
  }
}
