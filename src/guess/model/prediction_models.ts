import { fields, filledText, integer, listOf, number, optional, text } from '#/core/json/read_json.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import { roundAmount } from '#/core/text/number_text.ts'
import { TextWormDateDecoder } from '#/core/text/text_decoder.ts'
import { type LanguageType, LanguageTypeExt } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { getNextPageIndex, Paging } from '#/framework/vq/paging.ts'
import { toDoubleOrNull, toIntOrNull } from '#/framework/vq/value_ext.ts'
import type { GuessUserModel } from '#/guess/model/predictor_models.ts'
import type { HotUserJoin, JoinDetail, UserJoin } from '#/guess/protos/predictions_pb.ts'
import { type MarketType, marketTypeOf } from '#/guess/type/market_type.ts'
import { ResultType } from '#/guess/type/result_type.ts'
import { leagueColorOf } from '#/match/helper/league_color.ts'

/** A row of a list: what a predictor predicts for a match. */
export interface GuessInfoModel {
  /** Identifies the row. It is the same on every page of the list. */
  readonly key: string
  /** Missing in lists by a single predictor. */
  readonly user?: GuessUserModel
  /** Missing in lists about a single match. */
  readonly match?: GuessMatchModel
  readonly plays: readonly GuessPlayModel[]
}

export interface GuessMatchModel {
  readonly sportsType: SportsType
  readonly scheduleId: number
  readonly leagueName?: string
  readonly leagueColor?: string
  /** Undefined until the match has ended. */
  readonly homeScore?: number
  readonly awayScore?: number
  readonly homeName: string
  readonly awayName: string
  readonly matchTime: Date
}

/** A prediction in one of the markets of a match. */
export interface GuessPlayModel {
  readonly id: number
  readonly kind: MarketType
  readonly sportsType: SportsType
  /** The price for looking at the prediction, in coins. Undefined if that is free. */
  readonly price?: number
  readonly goal?: number
  /** The chosen side in words. Undefined while the prediction is hidden from the user. */
  readonly pickText?: string
  /** Undefined until the result is known. */
  readonly result?: ResultType
  readonly odds: number
  /** How many users have looked at the prediction, in the server's words. */
  readonly queryNum?: string
  readonly queryTime?: Date
}

/** What a hidden prediction contains. The server sends it when the user opens the prediction. */
export interface PayGuessResultModel {
  readonly guid: number
  readonly pickText: string
  readonly odds: number
}

/** The results of all predictions by a predictor. */
export interface UserRecordModel {
  readonly totalJoin: number
  readonly straightWin: number
  readonly topTenWin: number
  readonly topTenDraw: number
}

/** A page of predictions by one predictor, with the predictor's record. */
export class UserGuessInfoPaging extends Paging<GuessInfoModel> {
  readonly record: UserRecordModel

  constructor(items: GuessInfoModel[], nextPageIndex: number | undefined, record: UserRecordModel) {
    super(items, nextPageIndex)
    this.record = record
  }
}

/** The names of the two teams. */
export interface Names {
  readonly homeName?: string
  readonly awayName?: string
}

/** The servers send "主" for the home team and "客" for the away team. Over and under come as words that can be shown. */
const pickTextOf = (result = '', { homeName, awayName }: Names = {}): string | undefined =>
  ({ 主: homeName, 客: awayName })[result] || result || undefined

const priceOf = (coins = 0): number | undefined => Math.max(Math.trunc(coins), 0) || undefined

export function toGuessInfoModel(join: HotUserJoin, language: LanguageType): GuessInfoModel {
  const isSimplified = LanguageTypeExt.isSimplified(language)
  const match: GuessMatchModel = {
    sportsType: SportsType.of(join.sportType),
    scheduleId: join.scheduleId,
    leagueName: (isSimplified ? join.sclassNameJ : join.sclassName) || undefined,
    leagueColor: leagueColorOf(join.color),
    homeScore: join.isEnd ? toIntOrNull(join.hScore) : undefined,
    awayScore: join.isEnd ? toIntOrNull(join.gScore) : undefined,
    homeName: isSimplified ? join.hTeamJ : join.hTeam,
    awayName: isSimplified ? join.gTeamJ : join.gTeam,
    matchTime: TextWormDateDecoder.decode(join.matchTime),
  }
  return {
    key: `${join.userId} ${join.sportType} ${join.scheduleId}`,
    user: toGuessUserModel(join, join.desc1),
    match,
    plays: toPlays(join.joinList, match.sportsType, match),
  }
}

/** Reads a row from the list of a single match, which doesn't name the teams. */
export const toGuessInfoOfMatch = (join: UserJoin, names?: Names): GuessInfoModel => ({
  key: `${join.userId}`,
  user: toGuessUserModel(join, join.latestTen),
  plays: toPlays(join.joinList, SportsType.of(join.sportType), names),
})

const toGuessUserModel = (join: HotUserJoin | UserJoin, recentRecord: string): GuessUserModel => ({
  userId: join.userId,
  userName: join.userName,
  headerPic: join.headerPic || undefined,
  recentRecord: recentRecord || undefined,
  showRankName: join.showRankName || undefined,
  showRank: join.showRank || undefined,
  straightWinNum: join.straightWinNum > 0 ? join.straightWinNum : undefined,
  win: join.win,
  lose: join.lose,
})

const toPlays = (joins: readonly JoinDetail[], sportsType: SportsType, names?: Names): GuessPlayModel[] =>
  convertReadable(joins, (join) => ({
    id: join.id,
    kind: marketTypeOf(join.kind),
    sportsType,
    price: priceOf(join.qiubi),
    goal: join.goal,
    pickText: pickTextOf(join.result, names),
    result: ResultType.of(join.winOrLose),
    odds: roundAmount(join.odds),
    queryNum: join.queryNum || undefined,
  }))

type Json = Readonly<Record<string, unknown>>

/** Reads a name in the script of the language. The key with "_J" has it in simplified Chinese. */
export const nameIn = (language: LanguageType, json: Json, key: string): unknown =>
  json[LanguageTypeExt.isSimplified(language) ? `${key}_J` : key]

/** Reads a number that may come as a text. */
function numberIn(json: unknown): number {
  const value = toDoubleOrNull(String(json))
  if (value === undefined) throw new TypeError(`Not a number: ${json}`)
  return value
}

/** Reads a row from a list by one predictor, or from the predictions that the user has paid for. */
export function toGuessInfoOfUser(
  record: unknown,
  language: LanguageType,
  sportsType = SportsType.football,
): GuessInfoModel {
  const json = fields(record)
  const sport = optional(SportsType.of)(json.SportType) ?? sportsType
  const play = toPlayOfRecord(json, sport, namesIn(json, language))
  return {
    key: `${play.id}`,
    user: json.UserID == null ? undefined : toUserOfRecord(json),
    match: json.ScheduleID == null ? undefined : toMatchOfRecord(json, sport, language),
    plays: [play],
  }
}

const namesIn = (json: Json, language: LanguageType) => ({
  homeName: text(nameIn(language, json, 'H_Team')),
  awayName: text(nameIn(language, json, 'G_Team')),
})

function toMatchOfRecord(json: Json, sportsType: SportsType, language: LanguageType): GuessMatchModel {
  const scoreOf = json.IsEnd === true ? optional(integer) : () => undefined
  return {
    sportsType,
    scheduleId: integer(json.ScheduleID),
    leagueName: filledText(nameIn(language, json, 'SclassName')),
    homeScore: scoreOf(json.H_Score),
    awayScore: scoreOf(json.G_Score),
    ...namesIn(json, language),
    matchTime: TextWormDateDecoder.decode(text(json.MatchTime ?? json.matchTime)),
  }
}

const toPlayOfRecord = (json: Json, sportsType: SportsType, names: Names): GuessPlayModel => ({
  id: integer(json.GUID),
  kind: marketTypeOf(json.Kind),
  sportsType,
  price: priceOf(optional(number)(json.Qiubi)),
  goal: optional(number)(json.Goal),
  pickText: pickTextOf(filledText(json.Result), names),
  result: ResultType.of(json.WinOrLose),
  odds: numberIn(json.Odds),
  queryNum: filledText(json.QueryNum),
  queryTime: TextWormDateDecoder.decodeOrNull(filledText(json.QueryTime) ?? ''),
})

const toUserOfRecord = (json: Json): GuessUserModel => ({
  userId: integer(json.UserID),
  userName: optional(text)(json.UserName) ?? '',
  headerPic: filledText(json.HeaderPic ?? json.headerPic),
  recentRecord: filledText(json.LatestTenStr),
  showRankName: filledText(json.ShowRankName),
  showRank: filledText(json.ShowRank),
  straightWinNum: optional(integer)(json.StraightWinNum) || undefined,
  isIntroduce: json.IsIntroduce === true,
})

export function toPayGuessResultModel(data: unknown): PayGuessResultModel {
  const json = fields(data)
  const result = text(json.Result)
  return {
    guid: integer(json.guid),
    pickText: ['主', '客'].includes(result) ? text(json.teamName) : result,
    odds: number(json.odds),
  }
}

/** Reads a page of predictions by one predictor, with the predictor's record. */
export function toUserGuessInfoPaging(
  data: unknown,
  convert: (record: unknown) => GuessInfoModel,
): UserGuessInfoPaging {
  const json = fields(data)
  const items = listOf(convert)(json.ResultList)
  const summary = fields(json.Summary)
  return new UserGuessInfoPaging(items, getNextPageIndex(json), {
    totalJoin: integer(summary.TotalJoin),
    straightWin: integer(summary.StraightWin),
    topTenWin: integer(summary.TopTenWin),
    topTenDraw: integer(summary.TopTenDraw),
  })
}
