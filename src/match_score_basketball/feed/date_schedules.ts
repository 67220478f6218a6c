/*
 * Turns the protobuf answer for the matches of a date into the models that the lists use.
 * toSchedules goes through the matches, and for each one the league, the match and its odds are
 * converted separately. Protobuf fills unset fields with empty or zero values, so much of the work
 * is telling "nothing there" from a real value and writing it as undefined.
 */
import { create } from '@bufbuild/protobuf'
import { LanguageType } from '#/core/type/language_type.ts'
import { toDoubleOrNull } from '#/framework/vq/value_ext.ts'
import { BasketballMatchStatusHelper } from '#/match/helper/basketball_match_status_helper.ts'
import type { BasketballMatchModel, BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import type { BasketballLeagueModel } from '#/match/model/league_model.ts'
import type { OddsModel, ScheduleOddsModel } from '#/match/model/odds_model.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import { timeOfSeconds } from '#/match_score/schedule/match_day.ts'
import { type ScheduleWithOdds, toSchedules } from '#/match_score/schedule/schedule_with_odds.ts'
import {
  type BasketballDateSchedules,
  type BasketballDateSchedules_Match,
  type BasketballLeague,
  BasketballLeagueSchema,
  type OddsValues,
} from '#/match_score_basketball/protos/match_score_basketball_pb.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

/** `companyId` is the bookmaker whose odds were requested. */
export const toBasketballSchedules = (
  { matches }: BasketballDateSchedules,
  language: LanguageType,
  companyId: number,
): readonly ScheduleWithOdds<BasketballScheduleModel>[] =>
  toSchedules(matches, (match) => {
    // A match without a league gets an empty one with default values, so that the conversions
    // below can read its fields.
    const { id, league = create(BasketballLeagueSchema), asian, ou, euro, jcRf, jcOu, jcWl } = match
    // Both arrays must keep the order asian, europe, overUnder, because toScheduleOddsModel tells
    // the kinds apart by position alone.
    const odds = companyId === OddsCompany.jz ? [jcRf, jcWl, jcOu] : [asian, euro, ou]
    return {
      league: toBasketballLeagueModel(league),
      match: toBasketballMatchModel(match, league.id, language),
      odds: toScheduleOddsModel(id, companyId, odds),
    }
  })

export const toBasketballLeagueModel = (league: BasketballLeague): BasketballLeagueModel => ({
  id: league.id,
  shortName: league.shortName,
  fullName: league.fullName || undefined,
  isHot: league.isLevel1,
  leagueColor: league.color || undefined,
  count: league.count,
})

function toBasketballMatchModel(
  match: BasketballDateSchedules_Match,
  leagueId: number,
  language: LanguageType,
): BasketballMatchModel {
  const { homeTeam: home, awayTeam: away, singleMap } = match
  const status = BasketballMatchStatus.of(match.matchState)
  // The end is -1, so matches that were called off, with a status below it, count as not begun, as
  // does status 0. Half-time at 50 counts as begun.
  const hasBegun = status >= BasketballMatchStatus.end && status !== BasketballMatchStatus.notStarted
  /**
   * Returns the points of both teams in a part of the match, or nothing if that part has not begun. The server sends
   * 0:0 for it.
   */
  const points = (part: 'score' | 'score1' | 'score2' | 'score3' | 'score4' | 'scoreOt', isKnown = false) => {
    const both = [home?.[part] ?? 0, away?.[part] ?? 0] as const
    // The empty array leaves both destructured scores undefined. One side with points is enough to
    // keep the pair: 0:2 stays 0 and 2, while 0:0 is kept only if isKnown is set.
    return isKnown || both.some((value) => value > 0) ? both : []
  }
  // In a match that has begun, 0:0 is a real total and a real first quarter, so both are kept.
  const [homeScore, awayScore] = points('score', hasBegun)
  const [stHomeScore, stAwayScore] = points('score1', hasBegun)
  // From here on no flag is passed, as a match that has begun may not have reached these parts. A
  // quarter thus stays without scores until the first points fall in it.
  const [ndHomeScore, ndAwayScore] = points('score2')
  const [rdHomeScore, rdAwayScore] = points('score3')
  const [thHomeScore, thAwayScore] = points('score4')
  const [otHomeScore, otAwayScore] = points('scoreOt')
  return {
    id: match.id,
    status,
    leagueId,
    matchTime: timeOfSeconds(match.matchTime),
    remainTimeString: BasketballMatchStatusHelper.isPlaying(status)
      ? match.remainTime || undefined
      : undefined,
    homeTeam: home?.name ?? '',
    awayTeam: away?.name ?? '',
    homeTeamId: home?.id,
    awayTeamId: away?.id,
    homeScore,
    awayScore,
    stHomeScore,
    stAwayScore,
    ndHomeScore,
    ndAwayScore,
    rdHomeScore,
    rdAwayScore,
    thHomeScore,
    thAwayScore,
    otHomeScore,
    otAwayScore,
    letGoal: toDoubleOrNull(match.asian?.drawOdds),
    overUnder: toDoubleOrNull(match.ou?.drawOdds),
    explain: (language === LanguageType.english ? match.textLiveEn : match.textLive) || undefined,
    matchNo: match.matchLotteryId || undefined,
    homeRanking: home?.rank[language] || undefined,
    awayRanking: away?.rank[language] || undefined,
    isJcSinglePass: singleMap[1],
    isRqSinglePass: singleMap[0],
  }
}

function toScheduleOddsModel(
  scheduleId: number,
  companyId: number,
  [asian, europe, overUnder]: readonly (OddsValues | undefined)[],
): ScheduleOddsModel | undefined {
  // No odds at all gives no model, rather than one full of gaps.
  if (!asian && !europe && !overUnder) return undefined
  // If at least one kind is there, the missing ones still get an entry with undefined numbers, so
  // the list has three entries in a fixed order. The odds on the winner have no line, hence no
  // handicap.
  const toOddsModel = (oddsType: OddsType, values: OddsValues | undefined): OddsModel => ({
    oddsType,
    handicap: oddsType === OddsType.europe ? undefined : toDoubleOrNull(values?.drawOdds),
    firstOdds: toDoubleOrNull(values?.homeOdds),
    secondOdds: toDoubleOrNull(values?.awayOdds),
  })
  return {
    scheduleId,
    companyId,
    oddsList: [
      toOddsModel(OddsType.asian, asian),
      toOddsModel(OddsType.europe, europe),
      toOddsModel(OddsType.overUnder, overUnder),
    ],
  }
}
