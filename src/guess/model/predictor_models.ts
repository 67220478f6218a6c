import { fields, filledText, integer, number, optional, orElse, text } from '#/core/json/read_json.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { toDoubleOrNull } from '#/framework/vq/value_ext.ts'
import type { GuessRecommendUser, GuessUserFocus } from '#/guess/protos/predictors_pb.ts'

interface UserModel {
  readonly userId: number
  readonly userName: string
  /** For `UserPicture`. */
  readonly headerPic?: string
}

/** A predictor in a ranking, or in a list of followed or recommended ones. */
export interface DataUserModel extends UserModel {
  readonly sportsType?: SportsType
  readonly rank?: number
  /** The number of predictions made today. */
  readonly todayJoin: number
  readonly isFollowed: boolean
  /** The recent results in words, such as "近10中8". */
  readonly recentRecord?: string
  readonly straightWinNum?: number
  readonly desc?: string
  /**
   * The figure that the ranking is sorted by: a win rate from 0 to 1, the longest streak of wins, or how often other
   * users have recently paid to see the predictions.
   */
  readonly rankValue?: number
  /** How many predictions the figure was counted from. */
  readonly countNum?: number
  readonly win?: number
  readonly loss?: number
}

/** The predictor who has made a prediction. */
export interface GuessUserModel extends UserModel {
  /** The recent results in words. In the list of a single match they are letters, one for each prediction: "WWDL". */
  readonly recentRecord?: string
  readonly showRankName?: string
  readonly showRank?: string
  readonly straightWinNum?: number
  readonly win?: number
  readonly lose?: number
  /** Whether the servers recommend the predictor. */
  readonly isIntroduce?: boolean
}

export interface RecommendUserModel extends UserModel {
  readonly desc?: string
  /** The number of predictions on sale. */
  readonly joinNum: number
  readonly sportsType?: SportsType
}

export interface SearchUserModel extends UserModel {
  readonly todayJoin: number
  readonly recentRecord?: string
  /** In the server's words, like the ranks below. */
  readonly weekWinRank: string
  readonly monthWinRank: string
  readonly seasonWinRank: string
  readonly weekBonusRank: string
  readonly monthBonusRank: string
  readonly seasonBonusRank: string
}

/** The data at the top of a predictor's page. */
export interface UserHomeModel extends UserModel {
  readonly fans: number
  readonly desc?: string
  readonly isExpert: boolean
  readonly isFollowed: boolean
  readonly week: WinRateModel
  readonly month: WinRateModel
  readonly season: WinRateModel
}

export interface WinRateModel {
  /** From 0 to 1. */
  readonly winRate?: number
  /** In the server's words. */
  readonly winRank?: string
}

export const toRecommendUserModel = (user: GuessRecommendUser): RecommendUserModel => ({
  userId: user.userId,
  userName: user.userName,
  headerPic: user.headerPic || undefined,
  joinNum: user.onSale,
  desc: user.desc || undefined,
  sportsType: SportsType.of(user.sportType),
})

export const toFollowedUser = (user: GuessUserFocus): DataUserModel => ({
  userId: user.userId,
  userName: user.userName,
  headerPic: user.headerPic || undefined,
  desc: user.desc || undefined,
  todayJoin: user.todayJoin,
  isFollowed: true,
})

const anyNumber = (json: unknown): number | undefined => toDoubleOrNull(String(json ?? ''))

/** The lists use different names for the same fields. `valueKey` names the field that the ranking is sorted by. */
export function toDataUserModel(record: unknown, sportsType: SportsType, valueKey: string): DataUserModel {
  const json = fields(record)
  return {
    sportsType,
    userId: integer(json.userId ?? json.UserId),
    userName: text(json.userName ?? json.UserName),
    headerPic: filledText(json.headerPic ?? json.HeaderPic),
    rank: optional(integer)(json.num ?? json.Rank),
    todayJoin: integer(json.todayJoin ?? json.TodayJoin),
    isFollowed: (json.isLikeUser ?? json.IsLikeUser) === true,
    recentRecord: filledText(json.LatestTenStr ?? json.Desc1),
    straightWinNum: optional(integer)(json.StraightWinNum ?? json.WinNum),
    rankValue: anyNumber(json[valueKey]),
    countNum: anyNumber(json.CountNum),
    win: anyNumber(json.Win),
    loss: anyNumber(json.Loss),
  }
}

/** Reads a predictor from the ranking beside the hot predictions. */
export function toHotUser(record: unknown): RecommendUserModel {
  const json = fields(record)
  return {
    userId: integer(json.UserId),
    userName: text(json.UserName),
    headerPic: filledText(json.HeaderPic),
    desc: filledText(json.desc),
    joinNum: integer(json.JoinNum),
    sportsType: optional(SportsType.of)(json.SportKind),
  }
}

const wordOrNone = orElse(text, '')

export function toSearchUserModel(record: unknown): SearchUserModel {
  const json = fields(record)
  return {
    userId: integer(json.userId),
    userName: text(json.userName),
    headerPic: filledText(json.headerPic),
    todayJoin: integer(json.todayJoin),
    recentRecord: filledText(json.LatestTenStr),
    weekWinRank: wordOrNone(json.WeekWinRank),
    monthWinRank: wordOrNone(json.MonthWinRank),
    seasonWinRank: wordOrNone(json.SeasonWinRank),
    weekBonusRank: wordOrNone(json.WeekBonusRank),
    monthBonusRank: wordOrNone(json.MonthBonusRank),
    seasonBonusRank: wordOrNone(json.SeasonBonusRank),
  }
}

export function toUserHomeModel(data: unknown): UserHomeModel {
  const json = fields(data)
  return {
    userId: integer(json.userId),
    userName: text(json.userName),
    headerPic: filledText(json.headerPic),
    fans: integer(json.fans),
    desc: filledText(json.desc),
    isExpert: json.IsExperter === true,
    isFollowed: json.islikeUser === true,
    week: toWinRateModel(json.week),
    month: toWinRateModel(json.month),
    season: toWinRateModel(json.season),
  }
}

function toWinRateModel(data: unknown): WinRateModel {
  const json = fields(data)
  return { winRate: optional(number)(json.winRate), winRank: filledText(json.winRank) }
}
