/*
 * Checks what the lookups of five enums do with values at the edge of their range.
 */
import { expect, test } from 'vitest'
import { AdPlatform } from '#/core/type/ad_platform.ts'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { LanguageType } from '#/core/type/language_type.ts'

test('An unknown value becomes undefined, the general member or an error, depending on the type', () => {
  // The tabs have the numbers 1, 2, 4, 9 and 10, so 3 falls into a gap.
  expect(HomePageChannel.of(3)).toBeUndefined()
  expect(CouponFun.fromValue(99)).toBe(CouponFun.notLimit)
  expect(CouponProject.fromValue(undefined)).toBe(CouponProject.all)
  // Zero is a real member here and must not count as missing.
  expect(LanguageType.of(0)).toBe(LanguageType.mandarin)
  expect(() => LanguageType.of(3)).toThrow(RangeError)
  expect(() => AdPlatform.of('other')).toThrow(RangeError)
})
