import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { fromPayload, getText, ignoringStatus } from '#/core/http/remote_service.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { toResult } from '#/core/http/to_result.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import {
  BasketballMatchChangeModelListDecoder,
  BasketballScheduleModelListDecoder,
} from '#/match/feed/basketball_match_feed.ts'
import { isCutShort, withoutRepeats } from '#/match/feed/feed.ts'
import type {
  BasketballMatchChangeModel,
  BasketballScheduleModel,
} from '#/match/model/basketball_match_model.ts'
import type { BasketballLeagueModel } from '#/match/model/league_model.ts'
import { BasketballScheduleListType } from '#/match/type/basketball_schedule_list_type.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import { type MatchDayQuery, secondsOf } from '#/match_score/schedule/match_day.ts'
import { type OddsFeeds, type ScoreRemote, ScoreRemoteService } from '#/match_score/score_remote_service.ts'
import {
  toBasketballLeagueModel,
  toBasketballSchedules,
} from '#/match_score_basketball/feed/date_schedules.ts'
import {
  JlOddsChangeListDecoder,
  JlOddsListDecoder,
  ScheduleOddsChangeModelListDecoder,
  ScheduleOddsModelListDecoder,
} from '#/match_score_basketball/feed/odds_feed.ts'
import {
  BasketballDateLeagues_Kind,
  BasketballDateLeaguesSchema,
  BasketballDateSchedulesSchema,
} from '#/match_score_basketball/protos/match_score_basketball_pb.ts'
import { leagueOfList } from '#/match_score_basketball/type/league_of_list.ts'

export interface IMatchScoreBasketballRemoteService
  extends ScoreRemote<BasketballScheduleModel, BasketballMatchChangeModel, BasketballScheduleListType> {
  /** The leagues of the live list. */
  getLiveScoreLeagueList(
    language: LanguageType,
    listType: BasketballScheduleListType,
  ): Promise<Result<BasketballLeagueModel[]>>
  getScheduleLeagueList(
    query: MatchDayQuery,
    language: LanguageType,
  ): Promise<Result<BasketballLeagueModel[]>>
}
/** Every lookup creates a new service. The caller must dispose of it. */
export const IMatchScoreBasketballRemoteService = serviceKey<IMatchScoreBasketballRemoteService>(
  'match_score_basketball.IMatchScoreBasketballRemoteService',
)

const { all, hot, jc, nba, cba, custom } = BasketballScheduleListType
/** The server has two files: 0 with all matches, and 1 with the hot ones. The other lists are parts of these. */
const feedKinds = { [all]: 0, [hot]: 1, [nba]: 1, [cba]: 1, [custom]: 0 }

export class MatchScoreBasketballRemoteService
  extends ScoreRemoteService<BasketballLeagueModel>
  implements IMatchScoreBasketballRemoteService
{
  getLiveScore(language: LanguageType, listType: BasketballScheduleListType) {
    const lang = language === LanguageType.crown ? LanguageType.mandarin : language
    const decode = (text: string) => {
      if (lang === LanguageType.english) throw new Error('The live list can only be read in Chinese')
      return {
        schedules: leaguesCounted(BasketballScheduleModelListDecoder.decode(text)).filter(
          ({ league }) => league.id === (leagueOfList[listType] ?? league.id),
        ),
        isCutShort: isCutShort(text),
      }
    }
    if (listType === jc) {
      const query = { lang, type: 2 }
      return getText(this.client, '/phone/lqschedule.aspx', decode, query, HttpRequestUrlType.apk)
    }
    return getText(this.client, `/phone/lqscore/schedule_${lang}_${feedKinds[listType]}.txt`, decode)
  }

  async getLiveScoreLeagueList(language: LanguageType, listType: BasketballScheduleListType) {
    const result = await this.getLiveScore(language, listType)
    if (!(result instanceof Success)) return result
    const leagues = new Map(result.data.schedules.map(({ league }) => [league.id, league]))
    return new Success(this.leaguesOf([...leagues.values()], listType), result.message)
  }

  getLiveScoreChange() {
    return getText(
      this.client,
      '/phone/lqscore/lqlivechange.txt',
      BasketballMatchChangeModelListDecoder.decode,
    )
  }

  getSchedule(query: MatchDayQuery, language: LanguageType, companyId: number) {
    const { listType } = query
    const [begintime, endtime] = secondsOf(query)
    const uri = getMarkUri(HttpRequestUrlType.apk, '/phone/basketball/lqschedulebydate.aspx', {
      lang: language,
      ver: 2,
      begintime,
      endtime,
      companyid: companyId === OddsCompany.jz ? -1 : companyId,
      kind: listType === jc ? 1 : undefined,
    })
    const read = fromPayload(
      BasketballDateSchedulesSchema,
      (reply) =>
        toBasketballSchedules(reply, language, companyId).filter(({ league }) => {
          if (listType === hot) return league.isHot
          if (listType === custom) return this.isSelected(league)
          return league.id === (leagueOfList[listType] ?? league.id)
        }),
      ignoringStatus,
    )
    return toResult(this.client.getFromBytes(uri, read))
  }

  getScheduleLeagueList(query: MatchDayQuery, language: LanguageType) {
    const [begintime, endtime] = secondsOf(query)
    const isJc = query.listType === jc
    const uri = getMarkUri(HttpRequestUrlType.apk, '/phone/basketball/lqschedulebydate.aspx', {
      ver: 2,
      lang: language,
      datatype: 1,
      begintime,
      endtime,
      kind: isJc ? 1 : undefined,
    })
    const wanted = isJc ? BasketballDateLeagues_Kind.JING_CAI : BasketballDateLeagues_Kind.ALL
    const read = fromPayload(
      BasketballDateLeaguesSchema,
      ({ leagueList }) => {
        const leagues = withoutRepeats(leagueList.find(({ kind }) => kind === wanted)?.leagues ?? [])
        return this.leaguesOf(leagues.map(toBasketballLeagueModel), query.listType)
      },
      ignoringStatus,
    )
    return toResult(this.client.getFromBytes(uri, read))
  }

  protected oddsFeedsOf(companyId: number): OddsFeeds {
    return companyId === OddsCompany.jz
      ? {
          all: ['/phone/odds/odds_jc_lq.txt', JlOddsListDecoder],
          changes: ['/phone/odds/oddsChange_jc_lq.txt', JlOddsChangeListDecoder],
        }
      : {
          all: [`/phone/odds/nbaGoal${companyId}.xml`, ScheduleOddsModelListDecoder],
          changes: [`/phone/odds/ch_nbaGoal${companyId}.xml`, ScheduleOddsChangeModelListDecoder],
        }
  }

  private leaguesOf(leagues: BasketballLeagueModel[], listType: number): BasketballLeagueModel[] {
    return listType === custom ? leagues.filter((league) => this.isSelected(league)) : leagues
  }
}

function leaguesCounted(schedules: readonly BasketballScheduleModel[]): BasketballScheduleModel[] {
  const counts = new Map<number, number>()
  for (const { league } of schedules) counts.set(league.id, (counts.get(league.id) ?? 0) + 1)
  return schedules.map(({ match, league }) => ({
    match,
    league: { ...league, count: counts.get(league.id) },
  }))
}
