import { fields, filledText, text } from '#/core/json/read_json.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import { TextWormDateDecoder } from '#/core/text/text_decoder.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Paging, pageAfter } from '#/framework/vq/paging.ts'
import { PlayType } from '#/match/type/play_type.ts'
import {
  type AuthorModel,
  type AuthorRecordModel,
  toAuthorModel,
  toRecord,
} from '#/plan/model/planner_models.ts'
import type { PlanConfig } from '#/plan/protos/config_pb.ts'
import type { HistoryPeriodList, PlanBySchedule, PlanPeriod, PlanPurchase } from '#/plan/protos/periods_pb.ts'
import type { PlanRecommend } from '#/plan/protos/planners_pb.ts'
import { PeriodResultType } from '#/plan/type/period_result_type.ts'
import { PlanMatchStatus } from '#/plan/type/plan_match_status.ts'

/** One issue of an author's plan. An author's issues are numbered. */
export interface PlanModel {
  readonly periodId: number
  readonly periodNum: number
  readonly matchCount: number
  readonly matchStatus?: PlanMatchStatus
  readonly match?: SimpleMatchModel
  readonly playType?: PlayType
  readonly result?: PeriodResultType
  readonly isOnSale: boolean
  readonly record?: AuthorRecordModel
}

export interface SimpleMatchModel {
  readonly sportsType: SportsType
  /** A status of a match of this sport. It may be one that this version of the app doesn't know. */
  readonly matchState: number
  readonly scheduleId: number
  readonly matchTime?: Date
  readonly homeName: string
  readonly homeScore?: number
  readonly awayName: string
  readonly awayScore?: number
}

export interface AuthorPlanModel {
  readonly author: AuthorModel
  readonly plans: readonly PlanModel[]
}

/** A plan on the page of its author. It is on sale or belongs to the past. */
export interface PlanOfAuthorModel extends PlanModel {
  readonly isHistory: boolean
}

/** A plan in the list of a match. The match is one of those in the plan. */
export interface PlanSimpleInfoModel {
  readonly periodId: number
  readonly title: string
  readonly periodNum: number
  readonly matchCount: number
  readonly playType?: PlayType
  readonly browseNum: number
  readonly author: AuthorModel
}

/** The price and the explanations that hold for all plans. */
export interface PlanConfigModel {
  /** A text between two "#" is highlighted. */
  readonly planDesc: string
  /** The price of a plan, in coins. */
  readonly yuanbao: number
  /** The number of matches in a plan. */
  readonly num: number
  readonly isActivity: boolean
  readonly acTips?: string
  readonly acTips2?: string
}

/** A page of the rules. In both texts, the part between two "#" is highlighted. */
export interface PlanRuleModel {
  readonly title: string
  readonly content: string
  /** A path on the picture server. */
  readonly pic?: string
}

/** `isOnSale` is used if the plan itself doesn't say whether it is on sale. */
export const toPlanModel = (period: PlanPeriod, isOnSale = false): PlanModel => ({
  periodId: period.periodId,
  periodNum: period.periodNum,
  matchCount: period.schNum,
  matchStatus: PlanMatchStatus.fromValue(period.status),
  match: toSimpleMatchModel(period),
  playType: period.kind === undefined ? undefined : PlayType.of(period.kind),
  result: PeriodResultType.of(period.winOrLose),
  isOnSale: period.onSale ?? isOnSale,
  record: period.recItem && toRecord(period.recItem),
})

function toSimpleMatchModel(period: PlanPeriod): SimpleMatchModel | undefined {
  const { sportType, matchState, scheduleId, homeTeam, awayTeam, homeScore, awayScore } = period
  if (sportType === undefined) return undefined
  const sportsType = SportsType.of(sportType)
  if (matchState === undefined || scheduleId === undefined) return undefined
  if (homeTeam === undefined || awayTeam === undefined) return undefined
  return {
    sportsType,
    matchState,
    scheduleId,
    matchTime: TextWormDateDecoder.decodeOrNull(period.matchTime ?? ''),
    homeName: homeTeam,
    homeScore,
    awayName: awayTeam,
    awayScore,
  }
}

export const toBoughtPlan = ({ period, ...author }: PlanPurchase): AuthorPlanModel => ({
  author: toAuthorModel(author),
  plans: period ? [toPlanModel(period)] : [],
})

export const toRecommendedPlans = (recommended: PlanRecommend): AuthorPlanModel => ({
  author: toAuthorModel(recommended),
  plans: convertReadable(recommended.periods, (period) => toPlanModel(period)),
})

/** The server sends the plans on sale with every page. They are only added to the first one. */
export function toPlansOfAuthor(
  { onSalePeriods, historyPeriods, ...place }: HistoryPeriodList,
  isFirstPage: boolean,
): Paging<PlanOfAuthorModel> {
  const read = (periods: PlanPeriod[], isHistory: boolean) =>
    convertReadable(periods, (period) => ({ ...toPlanModel(period, !isHistory), isHistory }))
  const onSale = isFirstPage ? read(onSalePeriods, false) : []
  return new Paging([...onSale, ...read(historyPeriods, true)], pageAfter(place))
}

export const toPlanSimpleInfoModel = (plan: PlanBySchedule): PlanSimpleInfoModel => ({
  periodId: plan.periodId,
  title: plan.title,
  periodNum: plan.periodNum,
  matchCount: plan.schNum,
  playType: plan.kind === undefined ? undefined : PlayType.of(plan.kind),
  browseNum: plan.browseNum,
  author: toAuthorModel({ ...plan, intro: undefined }),
})

export const toPlanConfigModel = (config: PlanConfig): PlanConfigModel => ({
  planDesc: config.planDesc,
  yuanbao: config.yuanbao,
  num: config.num,
  isActivity: config.isActivity,
  acTips: config.acTips || undefined,
  acTips2: config.acTips2 || undefined,
})

export function toPlanRuleModel(json: unknown): PlanRuleModel {
  const rule = fields(json)
  return { title: text(rule.title), content: text(rule.content), pic: filledText(rule.pic) }
}
