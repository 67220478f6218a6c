/*
 * Works out an article's reader and buyer counts and decides whether a user may read it. No count
 * is stored: a number drawn for the article's id grows with the clock, and real purchases found in
 * the users' purses come on top.
 */
import type { User } from '../accounts.ts'
import { day } from '../season/calendar.ts'
import { between } from '../season/random.ts'
import type { World } from '../world.ts'
import { type Article, PayType, priceOf } from './article.ts'

/** Counts who reads the articles and pays for them. */
export class Readers {
  private readonly world: World

  constructor(world: World) {
    this.world = world
  }

  /** An article gains its readers over a day. */
  private grown({ at }: Article, count: number): number {
    // Growth is linear and stops after one day: 12 hours after `at`, a count of 90 gives 45.
    return Math.floor(Math.min((this.world.clock.now - at) / day, 1) * count)
  }

  browseNum(article: Article): number {
    return this.grown(article, between(100, 9000, 161, article.id)) + this.buyers(article)
  }

  /** The number of people who paid for the article or rewarded it. */
  queryNum(article: Article): number {
    // The list price decides, not the discounted one, so an article discounted to 0 still shows
    // its buyers.
    return article.price ? this.grown(article, between(0, 90, 162, article.id)) + this.buyers(article) : 0
  }

  private buyers(article: Article): number {
    return this.world.accounts.all.filter((user) => this.hasBought(article, user)).length
  }

  hasBought({ id }: Article, { purse }: User): boolean {
    return purse.movements.some(({ bought }) => bought?.kind === 'article' && bought.id === id)
  }

  mayRead(article: Article, user: User | undefined): boolean {
    const { payType, writer } = article
    if (payType === PayType.free || payType === PayType.award) return true
    // A discount price of -1 doesn't open the article, because `priceOf` then returns the full
    // price.
    if (payType === PayType.fee && priceOf(article) === 0) return true
    if (!user) return false
    if (user.userId === writer.userId) return true
    return payType === PayType.fans ? user.followed.author.has(writer.tag) : this.hasBought(article, user)
  }
}
