import { BasketballScoreHelper } from '#/match/helper/score_helper.ts'
import type { BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'

/** The header as far as the live list knows the match. It has no pictures, and no page to open. */
export const fromListed = ({ match, league }: BasketballScheduleModel): BasketballMatchDetailHeaderModel => ({
  leagueId: league.id,
  leagueName: league.shortName,
  qualifyName: '',
  matchTime: match.matchTime,
  status: match.status,
  remainTime: match.remainTimeString,
  // Right for halves too: the list has their points as those of the first and the third quarter.
  quarterCount: 4,
  homeTeam: {
    teamId: 0,
    name: match.homeTeam,
    orderName: match.homeRanking ?? '',
    logo: '',
    score: BasketballScoreHelper.getValidScore(match.homeScore, match.status),
    score1: match.stHomeScore,
    score2: match.ndHomeScore,
    score3: match.rdHomeScore,
  },
  awayTeam: {
    teamId: 0,
    name: match.awayTeam,
    orderName: match.awayRanking ?? '',
    logo: '',
    score: BasketballScoreHelper.getValidScore(match.awayScore, match.status),
    score1: match.stAwayScore,
    score2: match.ndAwayScore,
    score3: match.rdAwayScore,
  },
  isHavePoint: false,
  isHaveAnimation: false,
  liveFlag1: false,
  liveFlag2: false,
  liveFlag3: false,
})
