import type { User } from '../accounts.ts'
import { cast, type Person } from '../cast.ts'
import { day } from '../season/calendar.ts'
import { between, chance } from '../season/random.ts'
import type { World } from '../world.ts'
import type { PlanPeriod } from './plans.ts'

/** Who has paid for which periods. */
export class Buyers {
  private readonly world: World

  constructor(world: World) {
    this.world = world
  }

  /** The last one first. */
  boughtBy({ purse }: User): PlanPeriod[] {
    return purse.movements
      .flatMap(({ bought }) => (bought?.kind === 'plan' && this.world.plans.find(bought.id)) || [])
      .reverse()
  }

  /** His own are open to a planner too. */
  mayRead({ id, planner }: PlanPeriod, user: User | undefined): boolean {
    if (!user) return false
    return user.userId === planner.userId || this.boughtBy(user).some((period) => period.id === id)
  }

  /** Those with an account first. */
  of(period: PlanPeriod): Pick<Person, 'userId' | 'name' | 'picture'>[] {
    const { accounts } = this.world
    const users = accounts.all.filter(
      (user) => user.userId !== period.planner.userId && this.mayRead(period, user),
    )
    const others = cast.filter(
      ({ userId, role }) =>
        role === 'fan' && !accounts.find(userId) && chance(211, period.id, userId) < 0.5 * this.age(period),
    )
    return [...users, ...others].map(({ userId }) => accounts.faceOf(userId))
  }

  browseNum(period: PlanPeriod): number {
    return this.of(period).length + Math.floor(this.age(period) * between(0, 900, 212, period.id))
  }

  /** From 0 to 1 within its first day. */
  private age({ publishedAt }: PlanPeriod): number {
    return Math.min((this.world.clock.now - publishedAt) / day, 1)
  }
}
