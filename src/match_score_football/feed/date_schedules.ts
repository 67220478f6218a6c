/*
 * Turns protobuf messages about football matches, leagues and countries into the models of the
 * match lists. Leagues and countries arrive beside the matches, so they are first put into maps by
 * id and then joined to each match. The status of a match decides which scores and corners are
 * passed on, and the requested bookmaker decides which odds fields are read. A second entry point
 * converts leagues alone, grouped by kind.
 */
import type { LanguageType } from '#/core/type/language_type.ts'
import { toDoubleOrNull, toIntOrNull } from '#/framework/vq/value_ext.ts'
import { withoutRepeats } from '#/match/feed/feed.ts'
import type { FootballMatchModel, FootballScheduleModel } from '#/match/model/football_match_model.ts'
import type {
  FootballCountryModel,
  FootballLeagueModel,
  LeagueAndCountryListModel,
} from '#/match/model/league_model.ts'
import type { ScheduleOddsModel } from '#/match/model/odds_model.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import { timeOfSeconds } from '#/match_score/schedule/match_day.ts'
import { type ScheduleWithOdds, toSchedules } from '#/match_score/schedule/schedule_with_odds.ts'
import {
  type Country,
  type DateLeagues,
  DateLeagues_Kind,
  type DateSchedules,
  type DateSchedules_Match,
  type DateSchedules_Match_Team,
  type League,
} from '#/match_score_football/protos/match_score_football_pb.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { postpone, interrupt, cut, pending, cancel, notStarted, firstHalf } = FootballMatchStatus
/**
 * In these states a score of 0:0 counts as no score. The next two lists are shorter: an
 * interrupted, cut or pending match still passes on its half-time score and corners.
 */
const withoutScore = [postpone, interrupt, cut, pending, cancel, notStarted]
const withoutHalfScore = [postpone, cancel, notStarted, firstHalf]
const withoutCorners = [postpone, cancel, notStarted]

/** `companyId` is the bookmaker whose odds were requested. */
export function toFootballSchedules(
  { matches, leagues, countries }: DateSchedules,
  language: LanguageType,
  companyId: number,
): readonly ScheduleWithOdds<FootballScheduleModel>[] {
  // Each league is converted once, and its matches share the resulting object, so a change to one
  // would show in all of them.
  const leagueById = new Map(leagues.map((league) => [league.id, toFootballLeagueModel(league)]))
  const countryById = new Map(countries.map((country) => [country.id, toFootballCountryModel(country)]))
  return toSchedules(matches, (match) => {
    const league = leagueById.get(match.leagueId)
    // A match cannot do without its league, whereas an unknown country just leaves `country`
    // undefined.
    if (!league) throw new SyntaxError(`No league ${match.leagueId} for the match ${match.id}`)
    // The odds of `jz` lie in fields of their own, so that company needs a different converter.
    return {
      league,
      country: countryById.get(match.countryId),
      match: toFootballMatchModel(match, language),
      odds:
        companyId === OddsCompany.jz ? toJzScheduleOddsModel(match) : toScheduleOddsModel(match, companyId),
    }
  })
}

export function toLeagueAndCountryListModel({ leaguesInKind }: DateLeagues): LeagueAndCountryListModel {
  // A kind that the message lacks gives an empty list. Repeated leagues are dropped before the
  // conversion.
  const leaguesOf = (kind: DateLeagues_Kind) =>
    withoutRepeats(leaguesInKind.find((list) => list.kind === kind)?.leagues ?? []).map(toFootballLeagueModel)
  return {
    allLeagueList: leaguesOf(DateLeagues_Kind.ALL),
    zcLeagueList: leaguesOf(DateLeagues_Kind.ZU_CAI),
    jcLeagueList: leaguesOf(DateLeagues_Kind.JING_CAI),
    bdLeagueList: leaguesOf(DateLeagues_Kind.DAN_CHANG),
  }
}

function toFootballMatchModel(match: DateSchedules_Match, language: LanguageType): FootballMatchModel {
  const status = FootballMatchStatus.of(match.matchState)
  const [home, away] = [match.homeTeam, match.guestTeam]
  // A goal on either side outweighs the status: an interrupted match at 1:0 keeps 1 and 0, while
  // one at 0:0 gets no score. In a match that counts as scored, a missing team has 0.
  const isScored = !withoutScore.includes(status) || [home, away].some((team) => team && team.score > 0)
  // `undefined` says that there is no half-time score to show, which differs from a score of 0. In
  // the first half it is therefore held back.
  const halfScoreOf = (team: DateSchedules_Match_Team | undefined) =>
    withoutHalfScore.includes(status) ? undefined : team?.halfScore
  // Unlike the half-time score, corners are passed on during the first half.
  const cornersOf = (team: DateSchedules_Match_Team | undefined) =>
    withoutCorners.includes(status) ? undefined : toIntOrNull(team?.cornerKicksNumber)
  // `startTime` is a bigint, hence the comparison with `0n`; at zero there is no actual start.
  // Empty texts such as a ranking become `undefined` through `||`, while scores use `??`.
  // `letGoal` and `overUnder` come from `drawOdds`, because these two markets carry their line in
  // that field.
  return {
    id: match.id,
    status,
    leagueId: match.leagueId,
    matchTime: timeOfSeconds(match.matchTime),
    actualStartTime: match.startTime > 0n ? timeOfSeconds(match.startTime) : undefined,
    homeTeam: home?.name ?? '',
    awayTeam: away?.name ?? '',
    homeTeamId: home?.id,
    awayTeamId: away?.id,
    homeScore: isScored ? (home?.score ?? 0) : undefined,
    awayScore: isScored ? (away?.score ?? 0) : undefined,
    homeHalfScore: halfScoreOf(home),
    awayHalfScore: halfScoreOf(away),
    homeRedCard: home?.redCardNumber,
    awayRedCard: away?.redCardNumber,
    homeYellowCard: home?.yellowCardNumber,
    awayYellowCard: away?.yellowCardNumber,
    homeCornerKick: cornersOf(home),
    awayCornerKick: cornersOf(away),
    letGoal: toDoubleOrNull(match.asian?.drawOdds),
    overUnder: toDoubleOrNull(match.ou?.drawOdds),
    matchNo: match.lotteryNumber || undefined,
    homeRanking: home?.rankStr[language] || undefined,
    awayRanking: away?.rankStr[language] || undefined,
    explain2: match.additionalInformation || undefined,
    countryId: match.countryId,
    isHasAnimationLive: match.isLiveAnimation,
    isHasHdLive: match.isHdVideo,
    isNeutrality: match.isNeutrality,
    isJcSinglePass: match.isJcSingle1,
    isRqSinglePass: match.isJcSingle2,
  }
}

function toScheduleOddsModel(match: DateSchedules_Match, companyId: number): ScheduleOddsModel | undefined {
  const { id, asian, euro, ou } = match
  // One market is enough to get the whole list. With `euro` alone, the entries for `asian` and
  // `overUnder` are still made, from absent fields.
  if (!asian && !euro && !ou) return undefined
  // `drawOdds` has two meanings here: for `asian` and `overUnder` it is the handicap, for `europe`
  // the odds on a draw.
  return {
    scheduleId: id,
    companyId,
    oddsList: [
      {
        oddsType: OddsType.asian,
        handicap: toDoubleOrNull(asian?.drawOdds),
        firstOdds: toDoubleOrNull(asian?.homeOdds),
        secondOdds: toDoubleOrNull(asian?.awayOdds),
      },
      {
        oddsType: OddsType.europe,
        firstOdds: toDoubleOrNull(euro?.homeOdds),
        drawOdds: toDoubleOrNull(euro?.drawOdds),
        secondOdds: toDoubleOrNull(euro?.awayOdds),
      },
      {
        oddsType: OddsType.overUnder,
        handicap: toDoubleOrNull(ou?.drawOdds),
        firstOdds: toDoubleOrNull(ou?.homeOdds),
        secondOdds: toDoubleOrNull(ou?.awayOdds),
      },
    ],
  }
}

/** The odds of the sports lottery. */
function toJzScheduleOddsModel({ id, jcSf, jcWl }: DateSchedules_Match): ScheduleOddsModel | undefined {
  if (!jcSf && !jcWl) return undefined
  // Here the `asian` entry has odds on a draw as well as a handicap, since the handicap has its
  // own field, `polyGoal`. There is no `overUnder` entry.
  return {
    scheduleId: id,
    companyId: OddsCompany.jz,
    oddsList: [
      {
        oddsType: OddsType.asian,
        handicap: toDoubleOrNull(jcSf?.polyGoal),
        firstOdds: toDoubleOrNull(jcSf?.homeOdds),
        drawOdds: toDoubleOrNull(jcSf?.drawOdds),
        secondOdds: toDoubleOrNull(jcSf?.awayOdds),
        isJc: true,
      },
      {
        oddsType: OddsType.europe,
        firstOdds: toDoubleOrNull(jcWl?.homeOdds),
        drawOdds: toDoubleOrNull(jcWl?.drawOdds),
        secondOdds: toDoubleOrNull(jcWl?.awayOdds),
      },
    ],
  }
}

/**
 * This constant stands below the functions that use it. That works because they are called after
 * the module has loaded; a call while it loads would fail.
 */
const toFootballLeagueModel = (league: League): FootballLeagueModel => ({
  id: league.id,
  shortName: league.shortName,
  isHot: league.isLevel1,
  fullName: league.fullName || undefined,
  count: league.count,
  leagueColor: league.color || undefined,
  sort: league.sort,
  isHasDatabase: league.ifShow,
})

const toFootballCountryModel = ({ id, name, sort, count }: Country): FootballCountryModel => ({
  id,
  name,
  sort,
  count,
})
