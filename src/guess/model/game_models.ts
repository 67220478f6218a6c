import { fields, filledText, flag, integer, number, optional, text } from '#/core/json/read_json.ts'
import { TextWormDateDecoder } from '#/core/text/text_decoder.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { nameIn } from '#/guess/model/prediction_models.ts'
import type { MarketType, Side } from '#/guess/type/market_type.ts'
import { leagueColorOf } from '#/match/helper/league_color.ts'
import { BasketballScoreHelper, FootballScoreHelper } from '#/match/helper/score_helper.ts'
import { PlayType } from '#/match/type/play_type.ts'

/** One of the two markets of a match. The user predicts who wins with the handicap, or over or under. */
export interface MarketModel {
  readonly type: MarketType
  readonly line: number
  /** The side that the user has chosen. It can't be changed any more. */
  readonly pick?: Side
  /** The odds of both sides, by `Side`. */
  readonly odds?: readonly [number, number]
}

/** The markets in which the user can predict a match. */
export interface OfferModel {
  /** Identifies the offer when a prediction is sent. */
  readonly guessId: number
  readonly asian: MarketModel
  readonly overUnder: MarketModel
}

/** A match of the day. */
export interface GameModel extends OfferModel {
  readonly scheduleId: number
  /** A status of a match of this sport. It may be one that this version of the app doesn't know. */
  readonly matchState: number
  readonly leagueId: number
  readonly leagueName: string
  readonly leagueColor?: string
  readonly matchTime: Date
  /** When the current half began. */
  readonly matchTime2?: Date
  readonly homeName: string
  readonly awayName: string
  /** For `teamPictureAddress`. */
  readonly homeFlag?: string
  readonly awayFlag?: string
  readonly homeScore?: number
  readonly awayScore?: number
  /** The rank of the team in its league. */
  readonly homeOrder?: string
  readonly awayOrder?: string
  /** Whether the match takes no more predictions. */
  readonly isEnd: boolean
  readonly injuryTime?: number
}

/** The offer on the page of a single match. */
export interface SingleGameModel extends OfferModel {
  readonly isEndGuess: boolean
  /** A side with lower odds can't be chosen. */
  readonly minOdd?: number
}

/** Whether the user has predicted the match. */
export const isHasOrder = ({ asian, overUnder }: OfferModel): boolean =>
  asian.pick !== undefined || overUnder.pick !== undefined

/** The offer with the user's pick in one market. Without `pick`, the pick is removed. */
export const withPick = <O extends OfferModel>(offer: O, type: MarketType, pick?: Side): O =>
  type === PlayType.rq
    ? { ...offer, asian: { ...offer.asian, pick } }
    : { ...offer, overUnder: { ...offer.overUnder, pick } }

const asianSides = ['主', '客']
const overUnderSides = ['大', '小']

function sideOf(chosen: unknown, sides: readonly string[]): Side | undefined {
  const side = sides.indexOf(chosen as string)
  return side < 0 ? undefined : (side as Side)
}

export function toGameModel(record: unknown, sportsType: SportsType, language: LanguageType): GameModel {
  const json = fields(record)
  const matchState = integer(json.MatchSate)
  const scoreOf = (sent: unknown) => {
    const score = optional(integer)(sent)
    if (score === undefined) return undefined
    return sportsType === SportsType.football
      ? FootballScoreHelper.getValidScore(score, matchState)
      : BasketballScoreHelper.getValidScore(score, matchState)
  }
  const matchTime2 = filledText(json.MatchTime2)
  return {
    guessId: integer(json.GuessID),
    scheduleId: integer(json.ScheduleID),
    matchState,
    leagueId: integer(json.SclassID),
    leagueName: text(nameIn(language, json, 'SclassName')),
    leagueColor: leagueColorOf(filledText(json.Color)),
    matchTime: TextWormDateDecoder.decode(text(json.MatchTime)),
    matchTime2: matchTime2 === undefined ? undefined : TextWormDateDecoder.decode(matchTime2),
    homeName: text(nameIn(language, json, 'H_Team')),
    awayName: text(nameIn(language, json, 'G_Team')),
    homeFlag: filledText(json.H_TeamFlag),
    awayFlag: filledText(json.G_TeamFlag),
    homeScore: scoreOf(json.HomeScore),
    awayScore: scoreOf(json.GuestScore),
    homeOrder: filledText(json.Home_Order),
    awayOrder: filledText(json.Guest_Order),
    isEnd: flag(json.IsEnd),
    injuryTime: optional(integer)(json.InjuryTime),
    asian: { type: PlayType.rq, line: number(json.LetGoal), pick: sideOf(json.Order1, asianSides) },
    overUnder: { type: PlayType.dx, line: number(json.TotalGoal), pick: sideOf(json.Order2, overUnderSides) },
  }
}

export function toSingleGameModel(data: unknown): SingleGameModel {
  const json = fields(data)
  const odds = fields(json.odds)
  return {
    guessId: integer(json.GuessID),
    isEndGuess: flag(json.isEndGuess),
    minOdd: optional(number)(odds.minOdd),
    asian: {
      type: PlayType.rq,
      line: number(odds.letGoal),
      pick: sideOf(json.Order1, asianSides),
      odds: [number(odds.letHome), number(odds.letGuest)],
    },
    overUnder: {
      type: PlayType.dx,
      line: number(odds.totalGoal),
      pick: sideOf(json.Order2, overUnderSides),
      odds: [number(odds.totalUp), number(odds.totalDown)],
    },
  }
}
