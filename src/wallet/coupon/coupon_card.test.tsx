/*
 * Mounts a CouponCard for a state and an address and checks which button it shows, if any.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { CouponCard } from '#/wallet/coupon/coupon_card.tsx'
import { type CouponModel, CouponState } from '#/wallet/coupon/coupon_model.ts'

const { canUse, isUsed } = CouponState

test.each([
  { state: canUse, route: '/vip', button: '去使用' },
  // Without an address the button would open nothing and look broken.
  { state: canUse, route: undefined, button: '' },
  { state: isUsed, route: undefined, button: '已使用' },
])('a coupon in state $state for $route has the button "$button"', async ({ state, route, button }) => {
  const texts = { title: '优惠券', typeName: '8折', conditionDesc: '', desc: '' }
  mount(<CouponCard coupon={{ ...texts, state, route } as CouponModel} />)
  await expect.element(page.getByText('优惠券')).toBeVisible()
  // The description is a button too, so the name decides: both expected labels end in the same two
  // characters.
  const shown = page.getByRole('button', { name: /使用$/ }).elements()
  // Joining an empty list gives an empty text, which is what the row without an address expects. A
  // second match would add a comma and fail.
  expect(shown.map(({ textContent }) => textContent).join()).toBe(button)
})
