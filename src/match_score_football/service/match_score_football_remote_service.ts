/*
 * Fetches the football score data and turns it into models: live lists, matches of a day, events
 * within matches, filter lists and odds. Text feeds go through `getText` with a decoder, and
 * binary replies through `getMarkUri`, `fromPayload` and `getFromBytes`. Either way the caller
 * gets a `Result`. Where the server has no list of its own for a type, the answer is narrowed
 * afterwards, partly by the leagues the user has selected. Requests for odds are left to the base
 * class, which learns the paths and decoders from `oddsFeedsOf`.
 */
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { fromPayload, getText, ignoringStatus } from '#/core/http/remote_service.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { toResult } from '#/core/http/to_result.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import { isCutShort } from '#/match/feed/feed.ts'
import {
  FootballMatchChangeModelListDecoder,
  FootballScheduleModelListDecoder,
} from '#/match/feed/football_match_feed.ts'
import { LeagueAndCountryListModelDecoder } from '#/match/feed/league_and_country_feed.ts'
import { FootballOddsListDecoder, OddsFilterListModelDecoder } from '#/match/feed/odds_feed.ts'
import type { FootballMatchChangeModel, FootballScheduleModel } from '#/match/model/football_match_model.ts'
import type { FootballLeagueModel, LeagueAndCountryListModel } from '#/match/model/league_model.ts'
import type { OddsFilterListModel } from '#/match/model/odds_model.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import { type MatchDayQuery, secondsOf } from '#/match_score/schedule/match_day.ts'
import { type OddsFeeds, type ScoreRemote, ScoreRemoteService } from '#/match_score/score_remote_service.ts'
import {
  toFootballSchedules,
  toLeagueAndCountryListModel,
} from '#/match_score_football/feed/date_schedules.ts'
import { BdOddsListDecoder, JzOddsListDecoder } from '#/match_score_football/feed/lottery_odds_feed.ts'
import {
  SimpleProcessChangeListDecoder,
  SimpleProcessListDecoder,
} from '#/match_score_football/feed/simple_process_feed.ts'
import type { ConditionFilterRowModel } from '#/match_score_football/model/condition_filter_model.ts'
import type {
  SimpleProcessChangeModel,
  SimpleProcessModel,
} from '#/match_score_football/model/simple_process_model.ts'
import {
  ConditionFilterSchema,
  DateLeaguesSchema,
  DateSchedulesSchema,
} from '#/match_score_football/protos/match_score_football_pb.ts'
import { leagueOfList } from '#/match_score_football/type/league_of_list.ts'

export interface IMatchScoreFootballRemoteService
  extends ScoreRemote<FootballScheduleModel, FootballMatchChangeModel, FootballScheduleListType> {
  /**
   * Gives the full state of each match, including team ids and a version. Matches the server does
   * not answer for are missing from the result, so callers must match by `scheduleId` and not by
   * position.
   */
  getSimpleProcess(scheduleIds: readonly number[]): Promise<Result<SimpleProcessModel[]>>
  /**
   * Gives new events together with the version they belong to. They fit only a process of the same
   * version.
   */
  getSimpleProcessChange(scheduleIds: readonly number[]): Promise<Result<SimpleProcessChangeModel[]>>
  /** The leagues and countries by which the user can filter the live list. */
  getLiveScoreLeagueAndCountryList(
    language: LanguageType,
    listType: FootballScheduleListType,
  ): Promise<Result<LeagueAndCountryListModel>>
  /**
   * Unlike the live variant, this takes the day as part of the query, and the list type with it.
   */
  getScheduleLeagueAndCountryList(
    query: MatchDayQuery,
    language: LanguageType,
  ): Promise<Result<LeagueAndCountryListModel>>
  getLiveScoreConditionFilterList(
    language: LanguageType,
    listType: FootballScheduleListType,
  ): Promise<Result<ConditionFilterRowModel[]>>
  getLiveScoreOddsFilterList(): Promise<Result<OddsFilterListModel>>
}
/** Every lookup creates a new service. The caller must dispose of it. */
export const IMatchScoreFootballRemoteService = serviceKey<IMatchScoreFootballRemoteService>(
  'match_score_football.IMatchScoreFootballRemoteService',
)

const { all, hot, zc, jc, bd, custom, euroCup } = FootballScheduleListType
/** The server's number for each list. It has no lists for `custom` and `euroCup`, which are parts of others. */
const feedKinds = { [all]: 0, [hot]: 1, [zc]: 2, [jc]: 3, [bd]: 4, [custom]: 0, [euroCup]: 1 }
/**
 * The numbers for the matches of a day differ from those of the live list: `zc` is 1 here but 2 in
 * `feedKinds`. Lists without an entry are asked for as 0 and cut down by `partOf`.
 */
const dayKinds: Partial<Record<number, number>> = { [zc]: 1, [jc]: 2, [bd]: 3 }
/**
 * The live files of these lists begin with an extra section that must be skipped before decoding.
 */
const lotteries = [zc, jc, bd]

export class MatchScoreFootballRemoteService
  extends ScoreRemoteService<FootballLeagueModel>
  implements IMatchScoreFootballRemoteService
{
  /**
   * Reads one file per language and list. For the euro cup this is the file of the hot list, cut
   * to a single league, whereas `custom` returns all of file 0.
   */
  getLiveScore(language: LanguageType, listType: FootballScheduleListType) {
    return getText(this.client, `/phone/schedule_${language}_${feedKinds[listType]}.txt`, (text) => {
      // Thrown inside the decoding callback, so the caller receives a `Failure`. The request has
      // been made by then.
      if (language === LanguageType.english) throw new Error('The live list can only be read in Chinese')
      // Without this the leading section, such as `20240105$$`, would be taken for the leagues.
      const skipFirstSection = lotteries.includes(listType)
      const schedules = FootballScheduleModelListDecoder.decode(text, { skipFirstSection })
      return {
        schedules:
          listType === euroCup
            ? schedules.filter(({ league }) => league.id === leagueOfList[euroCup])
            : schedules,
        isCutShort: isCutShort(text),
      }
    })
  }

  getLiveScoreChange(language: LanguageType) {
    const suffix = language === LanguageType.english ? '_en' : ''
    return getText(this.client, `/phone/livechange${suffix}.txt`, FootballMatchChangeModelListDecoder.decode)
  }

  /**
   * Shares its path with `getSimpleProcessChange`, and the parameter decides what comes back: `id`
   * for everything, `chid` for changes. The ids are joined by commas, so [2400001, 5] is sent as
   * `2400001,5`.
   */
  getSimpleProcess(scheduleIds: readonly number[]) {
    const query = { convert: 3, id: scheduleIds.join() }
    return getText(this.client, '/flashdata/get', SimpleProcessListDecoder.decode, query)
  }

  getSimpleProcessChange(scheduleIds: readonly number[]) {
    return getText(this.client, '/flashdata/get', SimpleProcessChangeListDecoder.decode, {
      chid: scheduleIds.join(),
    })
  }

  /**
   * The reply is first converted, which joins matches with their leagues, and then cut by
   * `partOf`, which needs those leagues.
   */
  getSchedule(query: MatchDayQuery, language: LanguageType, companyId: number) {
    const [beginTime, endTime] = secondsOf(query)
    // The company is replaced by -1 in the request alone. `toFootballSchedules` below still gets
    // the original id, so the odds are labelled with the id the caller knows.
    const uri = getMarkUri(HttpRequestUrlType.apk, '/phone/scheduleByDate.aspx', {
      subversion: 4,
      kind: dayKinds[query.listType] ?? 0,
      beginTime,
      endTime,
      lang: language,
      companyid: companyId === OddsCompany.jz ? -1 : companyId,
    })
    const read = fromPayload(
      DateSchedulesSchema,
      (reply) => this.partOf(toFootballSchedules(reply, language, companyId), query.listType),
      ignoringStatus,
    )
    return toResult(this.client.getFromBytes(uri, read))
  }

  getLiveScoreLeagueAndCountryList(language: LanguageType, listType: FootballScheduleListType) {
    return getText(
      this.client,
      '/Phone/RefreshAspx/ZqItemSelect.aspx',
      (text) => this.withSelectedLeagues(LeagueAndCountryListModelDecoder.decode(text), listType),
      { lang: language },
      HttpRequestUrlType.apk,
    )
  }

  /**
   * Uses the same address as `getSchedule`, but `leagueList: 1` makes the server answer with
   * leagues, hence the other schema. No kind is sent, because the reply holds the leagues of
   * several kinds at once.
   */
  getScheduleLeagueAndCountryList(query: MatchDayQuery, language: LanguageType) {
    const [beginTime, endTime] = secondsOf(query)
    const uri = getMarkUri(HttpRequestUrlType.apk, '/phone/scheduleByDate.aspx', {
      subversion: 4,
      beginTime,
      endTime,
      leagueList: 1,
      lang: language,
    })
    const read = fromPayload(
      DateLeaguesSchema,
      (reply) => this.withSelectedLeagues(toLeagueAndCountryListModel(reply), query.listType),
      ignoringStatus,
    )
    return toResult(this.client.getFromBytes(uri, read))
  }

  getLiveScoreConditionFilterList(language: LanguageType, listType: FootballScheduleListType) {
    // `mt` takes the live numbers, so `custom` gets the conditions of list 0 and `euroCup` those
    // of list 1.
    const uri = getMarkUri(HttpRequestUrlType.apk, '/Phone/RefreshAspx/MatchConditionFilter.aspx', {
      lang: language,
      mt: feedKinds[listType],
    })
    // Reduces each option to its title and the ids of the matches that meet it, so that filtering
    // needs no more than a lookup of ids.
    const read = fromPayload(
      ConditionFilterSchema,
      ({ itemFilters }) =>
        itemFilters.map(({ title, options }) => ({
          title,
          options: options.map(({ title, matches }) => ({
            title,
            scheduleIds: matches.map(({ id }) => id),
          })),
        })),
      ignoringStatus,
    )
    return toResult(this.client.getFromBytes(uri, read))
  }

  getLiveScoreOddsFilterList() {
    return getText(this.client, '/phone/filter/oddsfilter.txt', OddsFilterListModelDecoder.decode)
  }

  /**
   * Tells the base class where the odds of a company are and how to read them, both in full and as
   * changes. Two companies have files and decoders of their own. Any other id becomes part of the
   * file name: company 3 is read from `goal3.xml` and `ch_goal3.xml`.
   */
  protected oddsFeedsOf(companyId: number): OddsFeeds {
    if (companyId === OddsCompany.bd) {
      return {
        all: ['/phone/odds/odds_beidan.txt', BdOddsListDecoder],
        changes: ['/phone/odds/oddschange_beidan.txt', BdOddsListDecoder],
      }
    }
    if (companyId === OddsCompany.jz) {
      return {
        all: ['/phone/txt/odds_jc.txt', JzOddsListDecoder],
        changes: ['/phone/txt/change_jc.txt', JzOddsListDecoder],
      }
    }
    return {
      all: [`/phone/goal${companyId}.xml`, FootballOddsListDecoder],
      changes: [`/phone/ch_goal${companyId}.xml`, FootballOddsListDecoder],
    }
  }

  /**
   * For another day the server sends all matches, even if the list type asks for a part of them. This returns that
   * part.
   */
  private partOf<S extends FootballScheduleModel>(schedules: readonly S[], listType: number): readonly S[] {
    // The types in `dayKinds` need no case here, since the server has already narrowed them by
    // kind, and they fall through to the last return.
    if (listType === hot) return schedules.filter(({ league }) => league.isHot)
    if (listType === euroCup) return schedules.filter(({ league }) => league.id === leagueOfList[euroCup])
    if (listType === custom) return schedules.filter(({ league }) => this.isSelected(league))
    return schedules
  }

  /**
   * Cuts the list of all leagues to the selected ones, for the custom list alone. The countries
   * and the other league lists stay untouched, and the given object is copied, not changed.
   */
  private withSelectedLeagues(list: LeagueAndCountryListModel, listType: number): LeagueAndCountryListModel {
    if (listType !== custom) return list
    return { ...list, allLeagueList: list.allLeagueList.filter((league) => this.isSelected(league)) }
  }
}
