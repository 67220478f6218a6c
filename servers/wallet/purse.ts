import type { Clock } from '../clock.ts'

/** Why coins come or go, in the order of the filter in the app. */
export const reasons = { topUp: '充值', payment: '消费', prize: '奖励', exchange: '兑换' } as const

export interface Bought {
  readonly kind: 'article' | 'topic' | 'prediction' | 'plan'
  readonly id: number
}

interface Details {
  /** What the user can read from then on. */
  readonly bought?: Bought
  /** The fields of the request that moved the coins. */
  readonly request?: Readonly<Record<string, string | undefined>>
}

/** A row in the list of a user's payments and receipts. */
export interface Movement extends Details {
  readonly reason: keyof typeof reasons
  /** Negative if the user paid them. */
  readonly coins: number
  readonly description: string
  readonly at: number
  readonly balance: number
}

/** A movement before the servers started. `ago` is in milliseconds. */
export type EarlierMovement = Pick<Movement, 'reason' | 'coins' | 'description' | 'bought'> & {
  readonly ago: number
}

/** A user's coins, counted in whole hundredths. The balance is always that of the last row. */
export class Purse {
  private readonly clock: Clock
  private readonly earlier: () => readonly EarlierMovement[]
  private rows: Movement[] | undefined

  constructor(clock: Clock, earlier: () => readonly EarlierMovement[]) {
    this.clock = clock
    this.earlier = earlier
  }

  get coins(): number {
    return this.movements.at(-1)?.balance ?? 0
  }

  /**
   * All movements, the newest last. The times of the earlier ones count from the first use, since tests set the clock
   * after the start.
   */
  get movements(): readonly Movement[] {
    if (!this.rows) {
      this.rows = []
      for (const { ago, reason, coins, description, bought } of this.earlier())
        this.move(reason, coins, description, { bought }, this.clock.now - ago)
    }
    return this.rows
  }

  /** The only way in which coins come and go. */
  move(
    reason: Movement['reason'],
    coins: number,
    description: string,
    details: Details = {},
    at = this.clock.now,
  ): void {
    const balance = (Math.round(this.coins * 100) + Math.round(coins * 100)) / 100
    this.rows!.push({ reason, coins, description, at, balance, ...details })
  }

  /** The coins that can be exchanged for money. Topped-up coins can only be spent, and they are spent first. */
  get exchangeable(): number {
    let [all, toppedUp] = [0, 0]
    for (const { reason, coins } of this.movements) {
      const hundredths = Math.round(coins * 100)
      all += hundredths
      if (reason === 'topUp') toppedUp += hundredths
      if (reason === 'payment') toppedUp = Math.max(toppedUp + hundredths, 0)
    }
    return (all - toppedUp) / 100
  }
}
