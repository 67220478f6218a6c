import { timestampDate } from '@bufbuild/protobuf/wkt'
import { endOfToday } from 'date-fns'
import { roundAmount } from '#/core/text/number_text.ts'
import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import type { CouponItem } from '#/wallet/protos/coupons_pb.ts'

export enum CouponType {
  free = 1,
  discount = 2,
  deduction = 3,
}

export enum CouponState {
  canUse = 1,
  isUsed = 2,
  expired = 3,
}

export enum CouponSortType {
  expire = 1,
  newly = 2,
  /** The most valuable first. */
  amount = 3,
}

/** Which of the coupons a list has. */
export enum CouponStatus {
  canUse = 1,
  canNotUse = 2,
}

export interface CouponModel {
  readonly ticketId: number
  readonly type: CouponType
  /** What it is worth, in the server's words. */
  readonly typeName: string
  readonly title: string
  /** Absent for one that never expires. */
  readonly expireTime?: Date
  readonly desc: string
  readonly state: CouponState
  readonly conditionDesc: string
  /** The price that remains with it, where something is to be paid. */
  readonly afterCouponCost: number
  readonly recommend: boolean
  /** Where it can be used. */
  readonly route?: string
}

const typeOf = enumLookup<CouponType>(CouponType)
const stateOf = enumLookup<CouponState>(CouponState)

export const toCouponModel = (item: CouponItem): CouponModel => ({
  ticketId: item.ticketId,
  type: typeOf(item.ticketType) ?? CouponType.free,
  typeName: item.ticketTypeName,
  title: item.ticketTitle,
  expireTime: item.expireTime?.seconds ? timestampDate(item.expireTime) : undefined,
  desc: item.ticketDesc,
  state: stateOf(item.ticketState) ?? CouponState.canUse,
  conditionDesc: item.conditionDesc ?? '',
  afterCouponCost: roundAmount(item.afterCouponYuabao ?? 0),
  recommend: item.recommend,
  route: item.route || undefined,
})

const DAY = 24 * 60 * 60 * 1000

/** Whole days from now: 0 on the last one. */
export function getRemainingDays(expireTime: Date): number {
  const days = Math.trunc((expireTime.getTime() - Date.now()) / DAY)
  // Its date stands beside it: tomorrow's isn't today, however near.
  return days === 0 && expireTime > endOfToday() ? 1 : days
}
