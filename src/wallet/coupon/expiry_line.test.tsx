import { format } from 'date-fns'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { mount } from '#/framework/vq/mount.tsx'
import { type CouponModel, CouponState } from '#/wallet/coupon/coupon_model.ts'
import { ExpiryLine } from '#/wallet/coupon/expiry_line.tsx'

const hourMs = 60 * 60 * 1000

beforeEach(() => vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 1, 10) }))
afterEach(() => vi.useRealTimers())

test.each([
  [13, CouponState.canUse, '（今天过期）'],
  [20, CouponState.canUse, '（剩余1天）'],
  [30, CouponState.canUse, '（剩余1天）'],
  [10 * 24 + 1, CouponState.canUse, '（剩余10天）'],
  [11 * 24 + 1, CouponState.canUse, ''],
  [30, CouponState.isUsed, ''],
  [-30, CouponState.canUse, ''],
])('with %i hours left and the state %i, the day is followed by "%s"', async (hours, state, words) => {
  const expireTime = new Date(Date.now() + hours * hourMs)
  mount(<ExpiryLine coupon={{ expireTime, state } as CouponModel} />)
  const day = format(expireTime, 'yyyy.MM.dd')
  await expect.poll(() => document.body.textContent?.trim()).toBe(`有效期：至${day}${words}`)
})
