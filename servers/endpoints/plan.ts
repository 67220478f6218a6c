/*
 * Sells plans and shows them with the records of their planners. ShownPlans and Buyers are made
 * once for all requests, whereas PlannerRecords is built anew for a request and shared by the rows
 * of its reply. Long lists are put together and filtered first, then cut by pageOf, and sent as a
 * protobuf message in an envelope. Buying and following answer with result or refusal instead, and
 * finish their checks before they change anything.
 */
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
import { planners } from '../cast.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { pageOf } from '../http/page_of.ts'
import { envelope, json, refusal, result, written } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { languageOf } from '../http/web_page.ts'
import { Buyers } from '../plan/buyers.ts'
import { type PlannerRecord, PlannerRecords } from '../plan/planner_records.ts'
import { isRunning, stageCount } from '../plan/plans.ts'
import { ShownPlans } from '../plan/shown_plans.ts'
import { planProject } from '../wallet/coupons.ts'
import { pay } from '../wallet/pay.ts'

/**
 * Rows on one page of followed planners, bought plans or past plans.
 */
const pageSize = 10
/** How many authors stand on one page of the recommendations. Each takes several rows. */
const authorsOnPage = 5

const rules = [
  {
    title: '什么是#计划单#',
    content: '作者按期发布方案，一期最多三场，#红一场即止#。',
    pic: '/banner/4.svg?text=计划单',
  },
  { title: '#一次#解锁', content: '解锁一期后，这一期的每一场和推荐理由都可以查看，#不再收费#。', pic: null },
  {
    title: '什么时候更新',
    content: '上一场未红时，下一场在#次日中午前#发布。三场都未红，本期结束。',
    pic: null,
  },
]

/** The plans on sale, and the records of the planners. */
export default endpoints((world) => {
  const { accounts, plans } = world
  const shown = new ShownPlans(world)
  const buyers = new Buyers(world)
  // The failure reply for routes that answer with an envelope: an empty body, status 1 and the
  // message. The routes that answer with result use refusal.
  const refused = (message: string) => envelope(new Uint8Array(), { status: 1, message })

  /** A planner's name and picture. Some lists have the path of the picture, others its whole address. */
  const face = (userId: number) => {
    const { name, picture } = accounts.faceOf(userId)
    return { userId, userName: name, userPhoto: picture }
  }
  // Puts the scheme, the request's host and /pic in front of the picture's path. An empty path
  // stays empty, as it would otherwise turn into the address of the bare folder.
  const faceWithHost = (userId: number, { headers }: ServerRequest) => {
    const { userPhoto, ...rest } = face(userId)
    return { ...rest, userPhoto: userPhoto && `http://${headers.host}/pic${userPhoto}` }
  }

  const introOf = (userId: number) => planners.find((planner) => planner.userId === userId)?.about

  /** The planners in the order of one of their figures, the best first. */
  const ranked = (by: (record: PlannerRecord) => number) => {
    const records = new PlannerRecords(plans)
    // map makes a new array, so the sort leaves planners itself in its order. Profits of 3, 8 and
    // 5 come out as 8, 5, 3, and planners with equal figures keep their order from the cast.
    return planners
      .map(({ userId }) => ({ userId, record: records.of(userId) }))
      .sort((a, b) => by(b.record) - by(a.record))
  }

  return [
    get('api', '/plan/GetPlanConfig', () =>
      envelope(
        written(PlanConfigSchema, {
          planDesc: '专业作者按期发布，红一场即止，理由随单公开。',
          yuanbao: shown.price,
          num: stageCount,
          isActivity: true,
          acTips: '红一场即止',
          acTips2: '一期一价',
        }),
      ),
    ),

    get('api', '/plan/GetPlanRules', () => json(rules)),

    /** The recommended plans. With "tab" 4 only those whose last stage is out. */
    get('api', '/plan/GetRecommends', (request) => {
      const { tab, pageIndex } = request.query
      // Tabs without an entry here, such as 4 or a missing one, are ranked by the number of plans
      // on sale.
      const figures: Readonly<Record<string, (record: PlannerRecord) => number>> = {
        2: ({ winRate }) => winRate,
        3: ({ run }) => run,
      }
      const found = ranked(figures[tab ?? ''] ?? (({ onSale }) => onSale.length)).flatMap(
        ({ userId, record }) => {
          // With tab 4 a plan passes once its number of stages has reached stageCount. The other
          // tabs let through everything on sale.
          const periods = record.onSale.filter(
            ({ state }) => tab !== '4' || state.stages.length === stageCount,
          )
          // A planner left without plans is dropped before the paging, so the page count covers
          // just those with something to show.
          return periods.length > 0 ? [{ userId, record, periods }] : []
        },
      )
      const { ResultList, PageIndex, PageCount } = pageOf(found, pageIndex, authorsOnPage)
      // On tab 3 winRateRec carries the badge for the run, the figure which that tab ranks by.
      // Elsewhere it carries the headline.
      return envelope(
        written(PlanRecommendListSchema, {
          recommendList: ResultList.map(({ userId, record, periods }) => ({
            ...faceWithHost(userId, request),
            records: record.badges,
            winRateRec: tab === '3' ? record.runBadge : record.headline,
            periods: periods.map(({ period }) => ({
              ...shown.row(period, record, languageOf(request)),
              onSale: true,
            })),
          })),
          pageIndex: PageIndex,
          pageCount: PageCount,
        }),
      )
    }),

    /** The best planners. "tab" 1 ranks them by profit, 2 by how many plans in a row were won. */
    get('api', '/plan/GetRankBoards', ({ query: { tab } }) =>
      envelope(
        written(PlanRankBoardListSchema, {
          planRankBoards: ranked(tab === '2' ? ({ run }) => run : ({ profit }) => profit).map(
            ({ userId, record }) => ({
              ...face(userId),
              intro: introOf(userId),
              onSale: record.onSale.length,
              records: record.badges,
              currentClassRecs: tab === '2' ? record.runBadge : record.profitBadge,
            }),
          ),
        }),
      ),
    ),

    get('api', '/plan/GetRecommendAuthors', () =>
      envelope(
        written(PlanUserRecommendListSchema, {
          userList: ranked(({ winRate }) => winRate)
            .filter(({ record }) => record.onSale.length > 0)
            .map(({ userId, record }) => ({
              ...face(userId),
              onSale: record.onSale.length,
              records: record.badges,
            })),
        }),
      ),
    ),

    /** The planners whom the user follows, those followed last at the top. */
    get('api', '/plan/GetFocusAuthors', (request) => {
      // A set keeps the order in which its entries were added, so reversing puts the latest first.
      // The spread makes a copy, which keeps reverse away from the stored follows.
      const followed = [...request.requireUser().followed.planner].reverse()
      const { ResultList, PageIndex, PageCount } = pageOf(followed, request.query.pageIndex, pageSize)
      const records = new PlannerRecords(plans)
      return envelope(
        written(PlanFocusListSchema, {
          purchaseList: ResultList.map((userId) => ({
            ...faceWithHost(userId, request),
            intro: introOf(userId),
            onSale: records.of(userId).onSale.length,
            records: records.of(userId).badges,
          })),
          pageIndex: PageIndex,
          pageCount: PageCount,
        }),
      )
    }),

    /**
     * The plans that the user bought. "status" 1 asks for those that still run, 2 for those that are over, 0 for all.
     */
    get('api', '/plan/GetQueryPlans', (request) => {
      const { status, pageIndex } = request.query
      const found = buyers.boughtBy(request.requireUser()).filter((period) => {
        const isOpen = isRunning(plans.stateOf(period))
        // Status 1 keeps a plan that is open and status 2 one that is not. With 0 or no status,
        // the test against '2' is true by itself and every plan passes.
        return status === '1' ? isOpen : status !== '2' || !isOpen
      })
      const { ResultList, PageIndex, PageCount } = pageOf(found, pageIndex, pageSize)
      // One set of records serves all rows, as several bought plans can come from the same
      // planner.
      const records = new PlannerRecords(plans)
      return envelope(
        written(PlanPurchaseListSchema, {
          purchaseList: ResultList.map((period) => {
            const { userId } = period.planner
            const record = records.of(userId)
            return {
              ...faceWithHost(userId, request),
              records: record.badges,
              winRateRec: record.headline,
              period: {
                ...shown.row(period, record, languageOf(request)),
                onSale: isRunning(plans.stateOf(period)),
              },
            }
          }),
          pageIndex: PageIndex,
          pageCount: PageCount,
        }),
      )
    }),

    get('api', '/plan/GetPlanUserPage', (request) => {
      const userId = Number(request.query.authorId)
      // Stops unknown authors before their record is asked for. A missing authorId becomes NaN,
      // which equals no id, so it ends here too.
      if (!planners.some((planner) => planner.userId === userId)) return refused('作者不存在')
      const record = new PlannerRecords(plans).of(userId)
      // For a guest isFocus is undefined. recent10 turns the outcomes into letters: true, false,
      // true becomes W, L, W.
      return envelope(
        written(PlanUserPageSchema, {
          ...faceWithHost(userId, request),
          intro: introOf(userId),
          isFocus: request.user?.followed.planner.has(userId),
          recent10: record.recent.map((isRed) => (isRed ? 'W' : 'L')),
          records: record.badges,
        }),
      )
    }),

    get('api', '/plan/GetHistoryPlan', (request) => {
      const { authorId, pageIndex } = request.query
      const record = new PlannerRecords(plans).of(Number(authorId))
      // Paging applies to the past plans alone. Those on sale are sent in full with each page.
      const { ResultList, PageIndex, PageCount } = pageOf(record.past, pageIndex, pageSize)
      // Entries of past and of onSale both carry a period, so one function makes the rows of both
      // lists.
      const rowOf = ({ period }: (typeof record.past)[0]) => shown.row(period, record, languageOf(request))
      return envelope(
        written(HistoryPeriodListSchema, {
          onSalePeriods: record.onSale.map(rowOf),
          historyPeriods: ResultList.map(rowOf),
          pageIndex: PageIndex,
          pageCount: PageCount,
        }),
      )
    }),

    get('api', '/plan/GetPlanDetail', ({ query: { periodId, lang = '0' }, user, headers }) => {
      // The language here is the plain "lang" value, or "0" without one, and not the outcome of
      // languageOf as in the lists. The user can be absent, and shown.detail is given that as it
      // is.
      const period = plans.find(Number(periodId))
      if (!period) return refused('计划单不存在')
      const record = new PlannerRecords(plans).of(period.planner.userId)
      return envelope(
        written(PlanPeriodDetailSchema, shown.detail(period, user, record, lang, `http://${headers.host}`)),
      )
    }),

    /** The plans with a tip on this match. */
    get('api', '/plan/GetPlanByScheduleId', ({ query: { scheduleId, sportType } }) => {
      const records = new PlannerRecords(plans)
      const planList = plans.all.flatMap((period) => {
        const { stages } = plans.stateOf(period)
        // The query holds text, so the numbers are turned into text to compare. Match and sport
        // code both have to agree. The first stage that fits supplies the number, kind and badges
        // of the row, so a plan takes up one row at most.
        const found = stages.find(
          ({ stage: { pick } }) =>
            String(pick.subject.match.id) === scheduleId && String(pick.subject.code) === sportType,
        )
        // An empty array makes flatMap leave this plan out.
        if (!found) return []
        const { userId } = period.planner
        const record = records.of(userId)
        return [
          {
            ...face(userId),
            periodId: period.id,
            periodNum: period.number,
            title: `${accounts.faceOf(userId).name}第${period.number}期`,
            intro: introOf(userId),
            schNum: found.stage.number,
            browseNum: buyers.browseNum(period),
            scheduleId: Number(scheduleId),
            kind: found.stage.pick.kind,
            records: record.badges,
            stageRecs: record.stageBadges(found.stage.number),
            winRateRec: record.headline,
          },
        ]
      })
      return envelope(written(PlanByScheduleListSchema, { planList }))
    }),

    /** Buys a plan. It costs nothing if the user can read it already. */
    post('api', '/plan/PurchasePlan', (request) => {
      const user = request.requireUser()
      const period = plans.find(Number(request.form.periodId))
      if (!period) return refusal('计划单不存在')
      // Has to come before the next check and before pay: a user who can already read the plan is
      // not charged, and gets this answer even when the plan is over.
      if (buyers.mayRead(period, user)) return result(undefined, '已解锁')
      // Turns away a plan that has ended before any coins are taken.
      if (!isRunning(plans.stateOf(period))) return refusal('本期已结束')
      // Charges the same price that GetPlanConfig announces, and names the plan by kind and id in
      // "bought". What pay returns is not looked at, so a payment that fails has to leave by
      // throwing.
      pay(request, {
        name: `计划单：${accounts.faceOf(period.planner.userId).name}第${period.number}期`,
        price: shown.price,
        projectId: planProject,
        bought: { kind: 'plan', id: period.id },
      })
      return result(undefined, '解锁成功')
    }),

    post('api', '/plan/FocusAuthor', ({ form: { authorId, isFocus }, requireUser }) => {
      const { followed, userId } = requireUser()
      const id = Number(authorId)
      // Guards unfollowing as well as following, so an id that belongs to no planner changes
      // nothing.
      if (!planners.some((planner) => planner.userId === id)) return refusal('作者不存在')
      // A planner can be signed in as a user too, so the two ids can be equal.
      if (id === userId) return refusal('不能关注自己')
      // Anything but "1" unfollows, a missing value included. Adding a planner who is already
      // followed changes nothing, so the place in GetFocusAuthors stays. Unfollowing and following
      // again moves the planner to the top there.
      if (isFocus === '1') followed.planner.add(id)
      else followed.planner.delete(id)
      return result(undefined, isFocus === '1' ? '关注成功' : '已取消关注')
    }),
  ]
})
