import type { User } from '../accounts.ts'
import { endpoints, post } from '../http/endpoint.ts'
import { json, refusal } from '../http/reply.ts'
import { dateOf, day } from '../season/calendar.ts'
import { type CouponOffer, vipProject } from '../wallet/coupons.ts'

/** This many days in a row earn a coupon. */
const rewarded = 7

const reward: CouponOffer = {
  kind: 'deduction',
  value: 3,
  title: `连续签到${rewarded}天奖励`,
  projectId: vipProject,
  from: 10,
  lasts: 30 * day,
}

/** Users can check in once a day, by the date in China. */
export default endpoints(({ clock }) => {
  const dates = new Map<User, Set<number>>()

  /** The days on which the user checked in. User 1001 starts with the last two days. */
  function datesOf(user: User): Set<number> {
    const today = dateOf(clock.now)
    const found = dates.get(user) ?? new Set(user.userId === 1001 ? [today - 2, today - 1] : [])
    dates.set(user, found)
    return found
  }

  /** How many days in a row the user checked in, up to today. A day that isn't over yet doesn't end the row. */
  function inARow(user: User): number {
    const found = datesOf(user)
    const today = dateOf(clock.now)
    const last = found.has(today) ? today : today - 1
    let count = 0
    while (found.has(last - count)) count++
    return count
  }

  return [
    post('api', '/account/DailyCheckInLog', ({ requireUser }) => {
      const user = requireUser()
      const monthOf = (date: number) => new Date(date * day).toISOString().slice(0, 7)
      const today = dateOf(clock.now)
      const [year, month] = monthOf(today).split('-')
      const inMonth = [...datesOf(user)].filter((date) => monthOf(date) === monthOf(today))
      return json({
        Result: true,
        MonthData: {
          Year: Number(year),
          Month: Number(month),
          TotalCheckInDays: inMonth.length,
          KeepCheckInDays: inARow(user),
          Dates: inMonth.map((date) => new Date(date * day).getUTCDate()),
          Prizes: [{ RightType: 1, PrizeDesc: `连续签到<b>${rewarded}</b>天送优惠券` }],
        },
      })
    }),
    post('api', '/account/DailyCheckIn', ({ requireUser }) => {
      const user = requireUser()
      const today = dateOf(clock.now)
      if (datesOf(user).has(today)) return refusal('今天已签到')
      datesOf(user).add(today)
      const left = rewarded - (inARow(user) % rewarded)
      if (left === rewarded) user.coupons.give(reward)
      const Note = left === rewarded ? `获得${reward.title}，已放入我的优惠` : `再签${left}天得优惠券`
      return json({ Result: true, Rights: [{ Note }] })
    }),
  ]
})
