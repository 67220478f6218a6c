/*
 * Drives running servers through the same requests the app makes, to check how plans are listed,
 * sold, read and settled. The helper below signs on as one user and adds shortcuts for plan
 * details, purchases and the balance; the tests then pick their plans by state instead of by fixed
 * number. Status codes from the detail reply carry the main checks, and balances taken before and
 * after a purchase show what was really charged. The order of calls matters within a test, since
 * purchases and price changes last.
 */
import { expect, test } from 'vitest'
import { type PlanPeriodDetail, PlanPeriodDetailSchema } from '#/plan/protos/period_detail_pb.ts'
import { HistoryPeriodListSchema, PlanPurchaseListSchema } from '#/plan/protos/periods_pb.ts'
import { PlanRankBoardListSchema, PlanRecommendListSchema } from '#/plan/protos/planners_pb.ts'
import { CouponSelListSchema } from '#/wallet/protos/coupons_pb.ts'
import { loneAppOf } from './test_app.ts'
import { startServers } from './test_servers.ts'

const base = await startServers(import.meta.env)

/**
 * Status of a plan's detail as this user sees it. The first three belong to a plan still on sale:
 * not bought, bought, and bought while the next stage isn't out. The last two are final: no pick
 * came true, or one did.
 */
const [locked, open, waiting, black, red] = [1, 2, 3, 4, 5]

async function appOf(userId: number) {
  const app = await loneAppOf(base, userId)
  const detail = (id: number) => app.read(PlanPeriodDetailSchema, `/plan/GetPlanDetail?periodId=${id}&lang=0`)
  /** All plans on sale, each with its row in the list. The row's status is 2 while the next stage isn't out. */
  const onSale = async () => {
    // This request only supplies the page count. Pages count from 1, so the loop fetches the first
    // one again.
    const first = await app.read(PlanRecommendListSchema, '/plan/GetRecommends?tab=1')
    const found = []
    for (let page = 1; page <= first.pageCount; page++) {
      const { recommendList } = await app.read(
        PlanRecommendListSchema,
        `/plan/GetRecommends?tab=1&pageIndex=${page}`,
      )
      // The row stays under its own key because row and detail both have a status, with different
      // meanings.
      for (const { periods } of recommendList)
        for (const row of periods) found.push({ row, ...(await detail(row.periodId)) })
    }
    return found
  }
  const buy = (periodId: number, yuanbao: number) => app.post('/plan/PurchasePlan', { periodId, yuanbao })
  const coins = async () => (await app.get('/Account/GetUserBaseInfo')).data.yuanbao
  return { ...app, detail, onSale, buy, coins }
}

/**
 * Both must hold for the same stage: the pick is filled in and its reason isn't empty.
 */
const tells = ({ matches }: PlanPeriodDetail) =>
  matches.some(({ result1, priviteContent }) => result1 !== undefined && priviteContent !== '')

test('A period goes on until a pick comes true, and is over after three stages', async () => {
  const { read, detail } = await appOf(1003)
  const { planRankBoards } = await read(PlanRankBoardListSchema, '/plan/GetRankBoards?tab=1')
  expect(planRankBoards).toHaveLength(11)
  const ends = new Set<string>()
  for (const { userId } of planRankBoards.slice(-3)) {
    const { historyPeriods } = await read(HistoryPeriodListSchema, `/plan/GetHistoryPlan?authorId=${userId}`)
    for (const { periodId } of historyPeriods) {
      const { status, matches } = await detail(periodId)
      // Stages arrive newest first, so the first entry is the one that ended the plan. A plan won
      // at its second stage gives true for last and [false] for before.
      const [last, ...before] = matches.map(({ winOrLose }) => winOrLose === 2)
      expect([status, last, matches.length === 3 || status === red]).toEqual([last ? red : black, last, true])
      expect(before).not.toContain(true)
      ends.add(`${status}`)
    }
  }
  // Both endings must have turned up, otherwise the checks in the loop could pass without having
  // seen one of them.
  expect(ends).toEqual(new Set([`${black}`, `${red}`]))
})

test('A plan opens for its price, once, with picks and reasons', async () => {
  const { onSale, buy, coins, detail, control, read } = await appOf(1001)
  const all = await onSale()
  const wanted = all.find(
    ({ status, row, matches }) => status === locked && row.status === 1 && matches.length === 1,
  )!
  expect(tells(wanted)).toBe(false)
  const before = await coins()
  await control('prices?factor=2')
  expect(await buy(wanted.row.periodId, wanted.payYuanbao)).toMatchObject({ Result: false })
  await control('prices?factor=1')
  // Ten taps at once must all be answered with success, yet the price is taken once: at 15, the
  // balance falls by 15 and not by 150.
  const taps = await Promise.all(
    Array.from({ length: 10 }, () => buy(wanted.row.periodId, wanted.payYuanbao)),
  )
  expect(taps.every(({ Result }) => Result)).toBe(true)
  expect(await coins()).toBe(before - wanted.payYuanbao)
  const bought = await detail(wanted.row.periodId)
  expect([bought.status, tells(bought)]).toEqual([open, true])
  const { purchaseList } = await read(PlanPurchaseListSchema, '/plan/GetQueryPlans?status=1')
  expect(purchaseList[0]!.period).toMatchObject({ periodId: wanted.row.periodId, onSale: true })

  const late = all.find(({ status, row }) => status === locked && row.status === 2)!
  await buy(late.row.periodId, late.payYuanbao)
  expect((await detail(late.row.periodId)).status).toBe(waiting)
})

test('A coupon lowers the price of a plan', async () => {
  const { onSale, post, get, read, coins } = await appOf(1002)
  const { row, payYuanbao } = (await onSale()).find(
    ({ status, userId }) => status === locked && userId !== 1002,
  )!
  const sheet = `/member/CouponSelectList?project=4&fun=1&id=${row.periodId}&yuanbao=${payYuanbao}.0`
  const { ticketId, afterCouponYuabao } = (await read(CouponSelListSchema, sheet)).list[0]!
  const before = await coins()
  const order = { periodId: row.periodId, yuanbao: payYuanbao, ticketId }
  // An order must name the price left after the coupon. A wrong one is refused, and the balance
  // check below also shows that it cost nothing.
  expect(await post('/plan/PurchasePlan', { ...order, ticketYuanbao: 0 })).toMatchObject({ Result: false })
  const paid = await post('/plan/PurchasePlan', { ...order, ticketYuanbao: `${afterCouponYuabao}.0` })
  expect(paid).toMatchObject({ Result: true })
  expect(before - (await coins())).toBe(payYuanbao - 5)
  expect((await get('/Account/GetUserBaseInfo')).data.CouponNum).toBe(1)
})

test('Among the plans are those that an app may stumble over', async () => {
  const { onSale, detail, read } = await appOf(1001)
  const stages = (await onSale()).flatMap(({ matches }) => matches)
  expect(new Set(stages.map(({ sportType }) => sportType))).toEqual(new Set([1, 2]))
  expect(stages.some(({ detail }) => detail === '')).toBe(true)
  // A goal of 0 is left out because an empty field also turns into 0 and would match it by
  // accident.
  const secondRow = stages.find(({ kind, goal, detail }) => kind === 3 && detail && goal !== 0)!
  expect(Number(secondRow.detail.split(',')[4])).toBe(secondRow.goal)
  expect(secondRow.detail.split(',')).toHaveLength(8)
  const { historyPeriods } = await read(HistoryPeriodListSchema, '/plan/GetHistoryPlan?authorId=1115')
  expect((await detail(historyPeriods[0]!.periodId)).matches[0]!.priviteContent).toContain('<script>')
})
