import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The area of the app in which a coupon can be used. */
export enum CouponProject {
  all = 0,
  prospect = 1,
  guess = 2,
  forum = 3,
  plan = 4,
  aiPrediction = 5,
  vip = 6,
}

export namespace CouponProject {
  const find = enumLookup<CouponProject>(CouponProject)
  export const fromValue = (value: unknown): CouponProject => find(value) ?? CouponProject.all
}
