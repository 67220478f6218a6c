import { fields, filledText, text } from '#/core/json/read_json.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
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

/** A numbered issue of an author's plan. */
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
  /** A status of the sport, perhaps one that this version doesn't know. */
  readonly matchState: number
  readonly scheduleId: number
  readonly homeName: string
  readonly homeScore?: number
  readonly awayName: string
  readonly awayScore?: number
}

export interface AuthorPlanModel {
  readonly author: AuthorModel
  readonly plans: readonly PlanModel[]
}

/** A plan on its author's page: on sale, or of the past. */
export interface PlanOfAuthorModel extends PlanModel {
  readonly isHistory: boolean
}

/** A plan that has the match that was asked for. */
export interface PlanSimpleInfoModel {
  readonly periodId: number
  readonly title: string
  readonly periodNum: number
  readonly matchCount: number
  readonly playType?: PlayType
  readonly browseNum: number
  readonly author: AuthorModel
}

/** What holds for all plans. */
export interface PlanConfigModel {
  /** What lies between two "#" stands out. */
  readonly planDesc: string
  /** What a plan costs, in coins. */
  readonly yuanbao: number
  /** How many matches it has. */
  readonly num: number
  readonly isActivity: boolean
  readonly acTips?: string
  readonly acTips2?: string
}

/** A page of the rules. In both texts, what lies between two "#" stands out. */
export interface PlanRuleModel {
  readonly title: string
  readonly content: string
  /** On the server for pictures. */
  readonly pic?: string
}

/** `isOnSale` holds where the plan itself doesn't tell. */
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
  return { sportsType, matchState, scheduleId, homeName: homeTeam, homeScore, awayName: awayTeam, awayScore }
}

export const toBoughtPlan = ({ period, ...author }: PlanPurchase): AuthorPlanModel => ({
  author: toAuthorModel(author),
  plans: period ? [toPlanModel(period)] : [],
})

export const toRecommendedPlans = (recommended: PlanRecommend): AuthorPlanModel => ({
  author: toAuthorModel(recommended),
  plans: convertReadable(recommended.periods, (period) => toPlanModel(period)),
})

/** What is on sale comes with each page, and stands on the first. */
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
