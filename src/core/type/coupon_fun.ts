import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** What a coupon can be used for. */
export enum CouponFun {
  notLimit = 0,
  query = 1,
  reset = 2,
}

export namespace CouponFun {
  const find = enumLookup<CouponFun>(CouponFun)
  export const fromValue = (value: unknown): CouponFun => find(value) ?? CouponFun.notLimit
}
