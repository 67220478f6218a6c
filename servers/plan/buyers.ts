import type { User } from '../accounts.ts'
import { cast, type Person } from '../cast.ts'
import { day } from '../season/calendar.ts'
import { between, chance } from '../season/random.ts'
import type { World } from '../world.ts'
import type { PlanPeriod } from './plans.ts'

/** The users who paid for plans. */
export class Buyers {
  private readonly world: World

  constructor(world: World) {
    this.world = world
  }

  /** The plans that a user bought, the last one first. */
  boughtBy({ purse }: User): PlanPeriod[] {
    return purse.movements
      .flatMap(({ bought }) => (bought?.kind === 'plan' && this.world.plans.find(bought.id)) || [])
      .reverse()
  }

  /** Whether the user may read a plan: they bought it, or they are its planner. */
  mayRead({ id, planner }: PlanPeriod, user: User | undefined): boolean {
    if (!user) return false
    return user.userId === planner.userId || this.boughtBy(user).some((period) => period.id === id)
  }

  /** The buyers of a plan. Those with an account come first. */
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

  /** How much of its first day a plan has behind it, from 0 to 1. */
  private age({ publishedAt }: PlanPeriod): number {
    return Math.min((this.world.clock.now - publishedAt) / day, 1)
  }
}
