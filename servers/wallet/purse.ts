import type { Clock } from '../clock.ts'

/** Why coins move, in the order of the ledger's filter. */
export const reasons = { topUp: '充值', payment: '消费', prize: '奖励', exchange: '兑换' } as const

export interface Bought {
  readonly kind: 'article' | 'topic' | 'prediction' | 'plan'
  readonly id: number
}

interface Details {
  /** What can be read from then on. */
  readonly bought?: Bought
  /** What the app sent to have it done. */
  readonly request?: Readonly<Record<string, string | undefined>>
}

/** A row of the ledger. */
export interface Movement extends Details {
  readonly reason: keyof typeof reasons
  /** Negative when they go. */
  readonly coins: number
  readonly description: string
  readonly at: number
  readonly balance: number
}

/** What had happened before the servers started; `ago` in milliseconds. */
export type EarlierMovement = Pick<Movement, 'reason' | 'coins' | 'description' | 'bought'> & {
  readonly ago: number
}

/** Somebody's coins, counted in whole hundredths. What he has is what the last row of his ledger says. */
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

  /** The newest last. The earlier ones get their times when somebody looks: tests set the clock first. */
  get movements(): readonly Movement[] {
    if (!this.rows) {
      this.rows = []
      for (const { ago, reason, coins, description, bought } of this.earlier())
        this.move(reason, coins, description, { bought }, this.clock.now - ago)
    }
    return this.rows
  }

  /** The one way in which coins come and go. */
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

  /** What was topped up can only be spent, and is spent first. */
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
