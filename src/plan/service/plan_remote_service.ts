/*
 * Turns calls for plans, authors and purchases into HTTP requests and their replies into models.
 * Most methods pair a query with a reader made by `fromPayload`, which decodes the protobuf bytes
 * and hands the message to a converter; the private `get` adds the path and sends both on. The
 * rules are read as JSON instead, and following and buying go through `order` and `pay` with full
 * paths. The class adds no state of its own, so its calls need no order among themselves.
 */
import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import type { HttpResult } from '#/core/http/http_result.ts'
import { fromPayload, RemoteService, toReadablePaging } from '#/core/http/remote_service.ts'
import { ticketFields } from '#/core/http/ticket_fields.ts'
import { listOf, orElse } from '#/core/json/read_json.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'
import { type PlanDetailModel, toPlanDetailModel } from '#/plan/model/plan_detail_model.ts'
import {
  type AuthorPlanModel,
  type PlanConfigModel,
  type PlanOfAuthorModel,
  type PlanRuleModel,
  type PlanSimpleInfoModel,
  toBoughtPlan,
  toPlanConfigModel,
  toPlanRuleModel,
  toPlanSimpleInfoModel,
  toPlansOfAuthor,
  toRecommendedPlans,
} from '#/plan/model/plan_models.ts'
import {
  type AuthorModel,
  toAuthorModel,
  toAuthorOfPage,
  toFollowedAuthor,
  toRankedAuthor,
} from '#/plan/model/planner_models.ts'
import { PlanConfigSchema } from '#/plan/protos/config_pb.ts'
import { PlanPeriodDetailSchema } from '#/plan/protos/period_detail_pb.ts'
import {
  HistoryPeriodListSchema,
  PlanByScheduleListSchema,
  PlanPurchaseListSchema,
} from '#/plan/protos/periods_pb.ts'
import {
  PlanFocusListSchema,
  PlanRankBoardListSchema,
  PlanRecommendListSchema,
  PlanUserPageSchema,
  PlanUserRecommendListSchema,
} from '#/plan/protos/planners_pb.ts'
import type { PlanBoughtFilter, RankFilter, RecommendFilter } from '#/plan/type/filters.ts'

/** Loads and sells the experts' plans. An author's id is their user id. */
export interface IPlanRemoteService extends IDispose {
  fetchPlanConfig(): Promise<Result<PlanConfigModel>>
  fetchPlanRules(): Promise<Result<PlanRuleModel[]>>

  /**
   * Leaving out `pageIndex` asks for the first page, and the request then has no such field. The
   * same holds for the other paged methods.
   */
  fetchRecommendPlans(filter: RecommendFilter, pageIndex?: number): Promise<Result<Paging<AuthorPlanModel>>>
  fetchPlanRank(filter: RankFilter): Promise<Result<AuthorModel[]>>
  fetchFollowAuthors(pageIndex?: number): Promise<Result<Paging<AuthorModel>>>
  fetchBoughtPlans(filter: PlanBoughtFilter, pageIndex?: number): Promise<Result<Paging<AuthorPlanModel>>>
  getMatchPlanList(sportsType: SportsType, scheduleId: number): Promise<Result<PlanSimpleInfoModel[]>>
  getRecommendPlanAuthorList(): Promise<Result<AuthorModel[]>>

  fetchAuthorInfo(authorId: number): Promise<Result<AuthorModel>>
  /** The first page begins with the plans on sale. */
  fetchHistoryPlans(authorId: number, pageIndex?: number): Promise<Result<Paging<PlanOfAuthorModel>>>
  /**
   * `isFollowed` is the state wanted after the call, not the current one.
   */
  followUser(authorId: number, isFollowed: boolean): Promise<Result>

  getPlanDetail(periodId: number, language: LanguageType): Promise<Result<PlanDetailModel>>
  /** To be called by the payment service. `yuanbao` is the price without a coupon. */
  unlockPlan(periodId: number, choice: CouponSelectResult): Promise<Result<HttpResult>>
}
/**
 * The key shares its name with the interface, so one import serves both as the type and as the
 * value to look the service up with.
 */
export const IPlanRemoteService = serviceKey<IPlanRemoteService>('plan.IPlanRemoteService')

/**
 * Several parameters are named after query fields, such as `tab`, `status` and `sportType`,
 * because shorthand properties send them under their own names. Renaming one here changes the
 * request, even though the interface calls it something else.
 */
export class PlanRemoteService extends RemoteService implements IPlanRemoteService {
  fetchPlanConfig() {
    return this.get('GetPlanConfig', {}, fromPayload(PlanConfigSchema, toPlanConfigModel))
  }

  /**
   * `orElse` supplies the empty list when the reply is null, so callers needn't tell missing rules
   * from none.
   */
  fetchPlanRules() {
    return this.getJson('/plan/GetPlanRules', orElse(listOf(toPlanRuleModel), []))
  }

  fetchRecommendPlans(tab: RecommendFilter, pageIndex?: number) {
    // The message is passed along with its list because the result needs both the converted
    // entries and the paging.
    const read = fromPayload(PlanRecommendListSchema, (page) =>
      toReadablePaging(page.recommendList, toRecommendedPlans, page),
    )
    return this.get('GetRecommends', { api: 2, pageIndex, tab }, read)
  }

  fetchPlanRank(tab: RankFilter) {
    // The rank boards aren't paged: the reader returns a plain list, and the request has no page
    // index.
    const read = fromPayload(PlanRankBoardListSchema, (reply) =>
      convertReadable(reply.planRankBoards, toRankedAuthor),
    )
    return this.get('GetRankBoards', { api: 2, tab }, read)
  }

  fetchFollowAuthors(pageIndex?: number) {
    // In this message `purchaseList` holds the followed authors. The bought plans below come from
    // a field of the same name in another message, so the schema and the converter must be changed
    // together.
    const read = fromPayload(PlanFocusListSchema, (page) =>
      toReadablePaging(page.purchaseList, toFollowedAuthor, page),
    )
    return this.get('GetFocusAuthors', { api: 2, pageIndex }, read)
  }

  fetchBoughtPlans(status: PlanBoughtFilter, pageIndex?: number) {
    const read = fromPayload(PlanPurchaseListSchema, (page) =>
      toReadablePaging(page.purchaseList, toBoughtPlan, page),
    )
    return this.get('GetQueryPlans', { api: 2, status, pageIndex }, read)
  }

  getMatchPlanList(sportType: SportsType, scheduleId: number) {
    const read = fromPayload(PlanByScheduleListSchema, (reply) =>
      convertReadable(reply.planList, toPlanSimpleInfoModel),
    )
    return this.get('GetPlanByScheduleId', { api: 2, scheduleId, sportType }, read)
  }

  getRecommendPlanAuthorList() {
    const read = fromPayload(PlanUserRecommendListSchema, (reply) =>
      convertReadable(reply.userList, toAuthorModel),
    )
    return this.get('GetRecommendAuthors', { api: 2 }, read)
  }

  fetchAuthorInfo(authorId: number) {
    return this.get('GetPlanUserPage', { api: 2, authorId }, fromPayload(PlanUserPageSchema, toAuthorOfPage))
  }

  /**
   * Only a call without `pageIndex` counts as the first page. Passing 1 explicitly would leave out
   * the plans on sale, just as passing 2 does.
   */
  fetchHistoryPlans(authorId: number, pageIndex?: number) {
    const read = fromPayload(HistoryPeriodListSchema, (page) =>
      toPlansOfAuthor(page, pageIndex === undefined),
    )
    return this.get('GetHistoryPlan', { api: 2, authorId, pageIndex }, read)
  }

  /**
   * The server takes the flag as a number: true is sent as 1, false as 0.
   */
  followUser(authorId: number, isFollowed: boolean) {
    return this.order('/plan/FocusAuthor', { authorId, isFocus: isFollowed ? 1 : 0 })
  }

  getPlanDetail(periodId: number, lang: LanguageType) {
    const read = fromPayload(PlanPeriodDetailSchema, toPlanDetailModel)
    return this.get('GetPlanDetail', { periodId, lang, api: 2 }, read)
  }

  /**
   * Sends `price` and not `realCost`; the coupon travels separately in the ticket fields. A plan
   * for 38 with a coupon of 12 sends `yuanbao` 38, `ticketId` and `ticketYuanbao` '12.0'. Without
   * a coupon `ticketFields` adds nothing.
   */
  unlockPlan(periodId: number, choice: CouponSelectResult) {
    return this.pay('/plan/PurchasePlan', { periodId, yuanbao: choice.price, ...ticketFields(choice) })
  }

  /**
   * `action` is the bare name after `/plan/`. `withQuery` skips undefined fields, which lets the
   * callers pass an optional `pageIndex` straight through.
   */
  private get<T>(action: string, query: HttpFields, read: (bytes: Uint8Array) => T) {
    return this.getBytes(withQuery(`/plan/${action}`, query), read)
  }
}
