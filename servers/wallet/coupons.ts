import type { Clock } from '../clock.ts'
import { day, hour } from '../season/calendar.ts'

export const vipProject = 6
export const forumProject = 3
export const gameProject = 2
export const planProject = 4

interface Project {
  /** The app's number for the project. */
  readonly id: number
  readonly name: string
  /** Where coupons of this project can be used: a page in the app, or a web page of these servers. */
  readonly route?: string
  readonly webPage?: string
}

/** What coupons can be used for, in the order of the tabs. */
export const projects: readonly Project[] = [
  { id: vipProject, name: '会员', webPage: '/vip' },
  { id: 1, name: '前瞻', webPage: '/news/31.html' },
  { id: forumProject, name: '球吧', route: '/communitymain' },
  { id: gameProject, name: '竞猜', route: '/guessmain' },
  { id: planProject, name: '计划单', route: '/planmain' },
  { id: 5, name: 'AI预测' },
]

/**
 * A coupon before a user has it. "free" pays for all, "discount" leaves `value` of the price, "deduction" takes `value`
 * coins off.
 */
export interface CouponOffer {
  readonly kind: 'free' | 'discount' | 'deduction'
  readonly value: number
  readonly title: string
  readonly projectId: number
  /** The lowest price that the coupon can be used for. */
  readonly from?: number
  /** How long the coupon is valid, in milliseconds. Without it, the coupon never ends. */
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

/** The first user's coupons, with long and short titles. Five of them are for memberships. */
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

/** The coupons that users have at the start, by user id. */
const firstOnes: Readonly<Record<number, typeof readyMade>> = {
  1001: readyMade,
  1002: [
    { kind: 'discount', value: 0.5, title: '竞猜五折券', projectId: gameProject, lasts: 30 * day },
    { kind: 'deduction', value: 5, title: '计划单立减券', projectId: planProject, from: 10, lasts: 30 * day },
  ],
}

/** The app reminds the user of coupons that end within this time. */
const soon = 4 * day

/** A user's coupons. */
export class CouponBook {
  private readonly clock: Clock
  private readonly userId: number
  private list: Coupon[] | undefined

  constructor(clock: Clock, userId: number) {
    this.clock = clock
    this.userId = userId
  }

  /**
   * All coupons, also used ones. The times of the first ones count from the first use, since tests set the clock after
   * the start.
   */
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
      // Each coupon has a number of its own, among all users.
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

  /** The coupons that can be used for this purchase. */
  usableFor(projectId: number, price: number): Coupon[] {
    return this.usable.filter((it) => it.projectId === projectId && price >= (it.from ?? 0))
  }
}
