/*
 * Builds what the pages of odds show about a football match, from the header of that match and a
 * status worked out beside it. The header arrives through a subject, so the result is undefined at
 * first and is made anew at each render once there is a header. The status hook is given the state
 * found in the header, and its result is put on top of the converted fields.
 */
import { SportsType } from '#/core/type/sports_type.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useMatchStatus } from '#/match/view/use_match_status.ts'
import { useMatchHeader } from '#/match_detail/header/use_match_header.ts'
import type { OddsMatch } from '#/match_detail/odds/odds_match_header.tsx'
import { footballMatchSport } from '#/match_detail_football/football_match_sport.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import { teamPictureUrl } from '#/match_detail_football/header/use_football_teams.ts'

/** The match that a page of odds is about. Undefined until its header has loaded. */
export function useOddsMatch(matchId: number): OddsMatch | undefined {
  const header = useSubject(useMatchHeader(footballMatchSport, matchId).header)
  // This runs before the header has loaded too, with an undefined state, because hooks must be
  // called in the same order at each render.
  const status = useMatchStatus({ sportsType: SportsType.football, matchState: header?.matchStatus })
  return header && { ...toOddsMatch(header), status }
}

function toOddsMatch(header: MatchBaseModel): OddsMatch {
  const { homeHalfScore, awayHalfScore } = header
  const sideOf = (side: 'home' | 'away') => ({
    name: header[`${side}Name`],
    place: header[`${side}NameSuffix`],
    picture: teamPictureUrl(header[`${side}Logo`]),
    score: header[`${side}Score`],
  })
  // The half-time score needs both halves. Scores of 1 and 0 give "(1 : 0)", since the check is
  // for undefined and a 0 counts as a score.
  return {
    home: sideOf('home'),
    away: sideOf('away'),
    halfTimeScore:
      homeHalfScore === undefined || awayHalfScore === undefined
        ? undefined
        : `(${homeHalfScore} : ${awayHalfScore})`,
    leagueName: header.leagueName,
    matchTime: header.matchTime,
  }
}
