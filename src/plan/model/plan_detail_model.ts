import { timestampDate } from '@bufbuild/protobuf/wkt'
import { convertReadable } from '#/core/text/convert_readable.ts'
import { DoubleExt, roundAmount } from '#/core/text/number_text.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { PlayType } from '#/match/type/play_type.ts'
import type { SimpleMatchModel } from '#/plan/model/plan_models.ts'
import { type AuthorModel, toAuthorModel } from '#/plan/model/planner_models.ts'
import type { PlanMatch, PlanPeriodDetail } from '#/plan/protos/period_detail_pb.ts'
import { PeriodResultType } from '#/plan/type/period_result_type.ts'
import { PlanStatusType } from '#/plan/type/plan_status_type.ts'

export interface PlanDetailModel {
  readonly periodNum: number
  readonly author: AuthorModel
  /** The price in coins. */
  readonly payYuanbao: number
  readonly status: PlanStatusType
  readonly payTips?: string
  readonly browseNum: number
  /** The pictures of some buyers, for `UserPicture`. */
  readonly userPics: readonly string[]
  /** The stages of the plan. */
  readonly items: readonly PlanItemModel[]
}

/** A stage of a plan: a match with what the author picks. */
export interface PlanItemModel {
  readonly title: string
  /** The author's reasons, as HTML written by the author. Absent while the plan is locked. */
  readonly privateContent?: string
  readonly publishTime: string
  /** The number of the stage in the plan. */
  readonly matchNumber: number
  readonly jcNo?: string
  readonly match: MatchModel
  readonly result?: PeriodResultType
  /** The index of the author's pick. Home and over are 0. The lottery has the draw at 1. Away and under come last. */
  readonly firstRecommend?: number
  readonly secondRecommend?: number
  /** The index of the option that came true. */
  readonly calcResult?: number
  readonly odds: HandicapOddsModel
  /** The lottery's odds with a handicap, as a second row. */
  readonly secondRowOdds?: HandicapOddsModel
  /** Whether the picks belong to the second row. */
  readonly isSecondRowRecommended: boolean
}

export interface MatchModel extends SimpleMatchModel {
  readonly leagueId: number
  readonly leagueName: string
  readonly matchTime?: Date
  /** For `teamPictureAddress`, like `awayLogo`. */
  readonly homeLogo?: string
  readonly awayLogo?: string
}

/** A row of odds: its line, and what each of its options pays. */
export interface HandicapOddsModel {
  readonly playType: PlayType
  readonly handicap: string
  readonly firstOdds?: string
  readonly drawOdds?: string
  readonly secondOdds?: string
}

export const toPlanDetailModel = (detail: PlanPeriodDetail): PlanDetailModel => ({
  periodNum: detail.periodNum,
  author: toAuthorModel(detail),
  payYuanbao: detail.payYuanbao,
  status: PlanStatusType.of(detail.status),
  payTips: detail.payTips1,
  browseNum: detail.browseNum,
  userPics: detail.userPics.filter(Boolean),
  items: convertReadable(detail.matches, toPlanItemModel),
})

function toPlanItemModel(match: PlanMatch): PlanItemModel {
  const [odds, secondRowOdds] = toOddsRows(match)
  return {
    title: match.title,
    privateContent: match.priviteContent || undefined,
    publishTime: match.publishTime,
    matchNumber: match.schNum,
    jcNo: match.jcNo,
    match: toMatchModel(match),
    result: PeriodResultType.of(match.winOrLose),
    firstRecommend: match.result1,
    secondRecommend: match.result2,
    calcResult: match.calcResult,
    odds,
    secondRowOdds,
    isSecondRowRecommended:
      match.result1 !== undefined && secondRowOdds !== undefined && isLine(secondRowOdds, match.goal),
  }
}

const toMatchModel = (match: PlanMatch): MatchModel => ({
  sportsType: SportsType.of(match.sportType),
  matchState: match.matchState,
  scheduleId: match.scheduleId,
  leagueId: match.sclassId,
  leagueName: match.sclassName,
  matchTime: match.matchTime && timestampDate(match.matchTime),
  homeName: match.hTeam,
  homeLogo: match.hTeamFlag || undefined,
  homeScore: match.hScore,
  awayName: match.gTeam,
  awayLogo: match.gTeamFlag || undefined,
  awayScore: match.gScore,
})

/** Compares numbers, because the line may be written as "-1.0" or "+1". */
const isLine = ({ handicap }: HandicapOddsModel, goal: number): boolean =>
  Number(handicap) === roundAmount(goal)

/**
 * The odds to show for a match, in one or two rows. Odds may be missing, but the picks must be shown all the same,
 * because the user has paid for them. The line then comes from `goal`.
 */
function toOddsRows({ kind, detail, goal }: PlanMatch): [HandicapOddsModel, HandicapOddsModel?] {
  const playType = PlayType.of(kind)
  const values = detail.split(',').map((value) => value.trim() || undefined)
  const goalText = DoubleExt.formatFromFractionDigits(goal)
  if (playType !== PlayType.jc) {
    const [handicap = goalText, firstOdds, secondOdds] = values
    return [{ playType, handicap, firstOdds, secondOdds }]
  }
  const rowFrom = (start: number, line: string): HandicapOddsModel => {
    const [handicap = line, firstOdds, drawOdds, secondOdds] = values.slice(start, start + 4)
    return { playType, handicap, firstOdds, drawOdds, secondOdds }
  }
  const plain = rowFrom(0, '0')
  const hasSecond = values.length > 4 || !isLine(plain, goal)
  return hasSecond ? [plain, rowFrom(4, goalText)] : [plain]
}
