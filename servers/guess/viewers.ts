import type { User } from '../accounts.ts'
import { day } from '../season/calendar.ts'
import { between } from '../season/random.ts'
import type { World } from '../world.ts'
import { type Prediction, stateOf } from './prediction.ts'

/**
 * The price of a prediction by one of the month's best people. Half of the others' predictions cost one coin, the rest
 * nothing.
 */
const fullPrice = 8
const resetPrice = 18

export interface Viewed {
  readonly prediction: Prediction
  readonly at: number
  readonly coins: number
}

/** Who may see another person's prediction, and what it costs. */
export class Viewers {
  private readonly world: World

  constructor(world: World) {
    this.world = world
  }

  /** The price in whole coins, since the app shows no fractions. */
  priceOf(prediction: Prediction): number {
    const { predictions, packages } = this.world
    const isFirst = predictions.isAmongFirst(prediction)
    return Math.round(packages.today(isFirst ? fullPrice : between(0, 1, 181, prediction.id)))
  }

  /** What it costs users to clear their record. */
  get resetPrice(): number {
    return Math.round(this.world.packages.today(resetPrice))
  }

  isOpen({ id, userId, subject }: Prediction, user: User | undefined): boolean {
    return (
      stateOf(this.world, subject, this.world.clock.now).status < 0 ||
      (user !== undefined &&
        (user.userId === userId || this.viewedBy(user).some(({ prediction }) => prediction.id === id)))
    )
  }

  /** The predictions that the user has opened, the last one first. */
  viewedBy({ userId, purse }: User): Viewed[] {
    const { predictions } = this.world
    const paid = purse.movements.flatMap(({ bought, at, coins }) => {
      const prediction = bought?.kind === 'prediction' && predictions.find(bought.id)
      return prediction ? [{ prediction, at, coins: -coins }] : []
    })
    const free = predictions.freeViews
      .filter((view) => view.userId === userId)
      .map(({ prediction, at }) => ({ prediction, at, coins: 0 }))
    return [...paid, ...free].sort((a, b) => b.at - a.at)
  }

  /** How often a prediction was opened. The views come over a day. */
  viewsOf(prediction: Prediction): number {
    const { predictions, clock, accounts } = this.world
    const { id, at } = prediction
    const attraction = predictions.isAmongFirst(prediction) ? 60 : 9
    const others = Math.floor(Math.min((clock.now - at) / day, 1) * between(0, attraction, 182, id))
    const isBought = (user: User) =>
      user.purse.movements.some(({ bought }) => bought?.kind === 'prediction' && bought.id === id)
    const free = predictions.freeViews.filter((view) => view.prediction.id === id)
    return others + accounts.all.filter(isBought).length + free.length
  }
}
