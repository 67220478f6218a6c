import type { Clock } from '../clock.ts'
import { day, hour } from '../season/calendar.ts'

export const vipProject = 6
export const forumProject = 3
export const gameProject = 2
export const planProject = 4

interface Project {
  /** The app's number for it. */
  readonly id: number
  readonly name: string
  /** Where its coupons can be used: a screen of the app, or a page of these servers. */
  readonly route?: string
  readonly webPage?: string
}

/** Where coupons help. The tabs stand in this order. */
export const projects: readonly Project[] = [
  { id: vipProject, name: '会员', webPage: '/vip' },
  { id: 1, name: '前瞻', webPage: '/news/31.html' },
  { id: forumProject, name: '球吧', route: '/communitymain' },
  { id: gameProject, name: '竞猜', route: '/guessmain' },
  { id: planProject, name: '计划单', route: '/planmain' },
  { id: 5, name: 'AI预测' },
]

/** "free" pays all, "discount" leaves `value` of the price, "deduction" takes `value` coins off. */
export interface CouponOffer {
  readonly kind: 'free' | 'discount' | 'deduction'
  readonly value: number
  readonly title: string
  readonly projectId: number
  /** The least price that it helps with. */
  readonly from?: number
  /** In milliseconds; without it for good. */
  readonly lasts?: number
}

export interface Coupon extends CouponOffer {
  readonly id: number
  readonly gotAt: number
  readonly endsAt: number
  usedAt?: number
}

export function priceAfter({ kind, value }: CouponOffer, price: number): number {
  if (kind === 'free') return 0
  return Math.round(kind === 'discount' ? price * value * 100 : Math.max(price - value, 0) * 100) / 100
}

/** Long and short titles; five help with a membership. */
const readyMade: readonly (CouponOffer & { readonly isUsed?: boolean })[] = [
  { kind: 'discount', value: 0.8, title: '会员八折券', projectId: vipProject, lasts: 20 * hour },
  {
    kind: 'deduction',
    value: 5,
    title: '会员立减券',
    projectId: vipProject,
    from: 20,
    lasts: 3 * day + 2 * hour,
  },
  { kind: 'free', value: 0, title: '会员免费体验券', projectId: vipProject },
  {
    kind: 'discount',
    value: 0.95,
    title: '老用户回馈会员九五折优惠券',
    projectId: vipProject,
    lasts: 30 * day,
  },
  { kind: 'deduction', value: 2.5, title: '签到奖励', projectId: vipProject, from: 10, lasts: 60 * day },
  { kind: 'deduction', value: 3, title: '前瞻立减券', projectId: 1, from: 10, lasts: 9 * day },
  { kind: 'free', value: 0, title: '球吧免费阅读券', projectId: 3, lasts: 45 * day },
  { kind: 'discount', value: 0.9, title: '新人九折券', projectId: vipProject, lasts: 30 * day, isUsed: true },
  { kind: 'deduction', value: 1, title: '周末立减券', projectId: 2, from: 5, lasts: -2 * day },
]

/** By user id. */
const firstOnes: Readonly<Record<number, typeof readyMade>> = {
  1001: readyMade,
  1002: [
    { kind: 'discount', value: 0.5, title: '竞猜五折券', projectId: gameProject, lasts: 30 * day },
    { kind: 'deduction', value: 5, title: '计划单立减券', projectId: planProject, from: 10, lasts: 30 * day },
  ],
}

/** The app tells of coupons that end so soon. */
const soon = 4 * day

/** Somebody's coupons. */
export class CouponBook {
  private readonly clock: Clock
  private readonly userId: number
  private list: Coupon[] | undefined

  constructor(clock: Clock, userId: number) {
    this.clock = clock
    this.userId = userId
  }

  /** Like a purse's, the first ones get their times when somebody looks. */
  get all(): readonly Coupon[] {
    if (!this.list) {
      this.list = []
      for (const { isUsed, ...offer } of firstOnes[this.userId] ?? []) {
        const coupon = this.give(offer)
        if (isUsed) coupon.usedAt = this.clock.now - day
      }
    }
    return this.list
  }

  give(offer: CouponOffer): Coupon {
    const { now } = this.clock
    const coupon = {
      ...offer,
      // No two users have one with the same number.
      id: this.userId * 1000 + this.all.length + 1,
      gotAt: now,
      endsAt: now + (offer.lasts ?? Number.POSITIVE_INFINITY),
    }
    this.list!.push(coupon)
    return coupon
  }

  get usable(): Coupon[] {
    return this.all.filter(({ usedAt, endsAt }) => usedAt === undefined && endsAt > this.clock.now)
  }

  get endingSoon(): Coupon[] {
    return this.usable.filter(({ endsAt }) => endsAt < this.clock.now + soon)
  }

  /** Those that help with this purchase. */
  usableFor(projectId: number, price: number): Coupon[] {
    return this.usable.filter((it) => it.projectId === projectId && price >= (it.from ?? 0))
  }
}
