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
  /** In coins. */
  readonly payYuanbao: number
  readonly status: PlanStatusType
  readonly payTips?: string
  readonly browseNum: number
  /** Of buyers, for `UserPicture`. */
  readonly userPics: readonly string[]
  /** Its stages. */
  readonly items: readonly PlanItemModel[]
}

/** A match with what the author picks. */
export interface PlanItemModel {
  readonly title: string
  /** Why, as HTML that the author wrote. Absent while the plan is locked. */
  readonly privateContent?: string
  readonly publishTime: string
  /** Its place in the plan. */
  readonly matchNumber: number
  readonly jcNo?: string
  readonly match: MatchModel
  readonly result?: PeriodResultType
  /** Options are counted from 0: home or over, in the lottery the draw, then away or under. */
  readonly firstRecommend?: number
  readonly secondRecommend?: number
  /** What came true. */
  readonly calcResult?: number
  readonly odds: HandicapOddsModel
  /** The lottery's result at a handicap. */
  readonly secondRowOdds?: HandicapOddsModel
  /** The picks are on that row. */
  readonly isSecondRowRecommended: boolean
}

export interface MatchModel extends SimpleMatchModel {
  readonly leagueId: number
  readonly leagueName: string
  readonly matchTime?: Date
  /** For `teamPictureAddress`, as is the next. */
  readonly homeLogo?: string
  readonly awayLogo?: string
}

/** A line and what its options pay. */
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

/** The line may be written "-1.0" or "+1", and the goal comes as a float. */
const isLine = ({ handicap }: HandicapOddsModel, goal: number): boolean =>
  Number(handicap) === roundAmount(goal)

/** A pick that was paid for is shown without its odds rather than not at all. Its line the match has also apart from them. */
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
