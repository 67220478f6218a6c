import type { User } from '../accounts.ts'
import { cast } from '../cast.ts'
import { agoText } from '../clock.ts'
import { day } from '../season/calendar.ts'
import { chance } from '../season/random.ts'
import type { World } from '../world.ts'
import { isOver, outcomeOf } from './picks.ts'
import type { Topic } from './topic.ts'

/** Whoever of the cast can't log in: what those do is kept with their accounts. */
const extras = cast.filter(({ userId }) => userId > 1100)

/** The operators have kept it from everybody, and not just because its author corrects it. */
const isHeldBack = ({ state }: Topic) => state === 'reviewing' || state === 'refused'

/** Each topic has its own attraction, and they come within a day. */
function joined(seed: number, share: number, topic: Topic, now: number): number {
  if (isHeldBack(topic)) return 0
  const { id, at, author } = topic
  return extras.filter(
    ({ userId }) =>
      userId !== author.userId &&
      chance(seed, id, userId) < share * chance(seed, id) &&
      at + chance(seed + 1, id, userId) * day <= now,
  ).length
}

export interface AuthorRecord {
  readonly topics: readonly Topic[]
  readonly decided: number
  readonly won: number
  /** The last ones without a miss. */
  readonly run: number
}

/** How the forum takes its topics and their authors: all counted from what people do and how the matches end. */
export class Crowd {
  private readonly world: World

  constructor(world: World) {
    this.world = world
  }

  /** What every list tells of a topic, and its own page too. */
  headOf(topic: Topic) {
    const { accounts, clock } = this.world
    const { name, picture, userId } = accounts.faceOf(topic.author.userId)
    return {
      ...this.figuresOf(topic),
      themeId: topic.id,
      pubId: topic.boardId,
      pubName: topic.board,
      userId,
      userName: name,
      userPhoto: picture,
      title: topic.title,
      yuanbao: topic.price,
      timeDesc: agoText(topic.at, clock.now),
    }
  }

  figuresOf(topic: Topic) {
    const { posts, clock } = this.world
    return {
      browseNum: isHeldBack(topic) ? 0 : posts.readersOf(topic).browseNum,
      likeNum: joined(141, 0.5, topic, clock.now) + posts.likesOf(topic),
      commentNum: posts.commentsOf(topic).length,
      queryNum: this.unlocksOf(topic),
    }
  }

  unlocksOf(topic: Topic): number {
    if (topic.price === 0) return 0
    const { accounts, clock } = this.world
    return (
      joined(143, 0.4, topic, clock.now) + accounts.all.filter((user) => this.hasBought(topic, user)).length
    )
  }

  hasBought({ id }: Topic, { purse }: User): boolean {
    return purse.movements.some(({ bought }) => bought?.kind === 'topic' && bought.id === id)
  }

  mayRead(topic: Topic, user: User | undefined): boolean {
    if (topic.price === 0 && !topic.opensBy) return true
    if (!user) return false
    const { posts } = this.world
    return (
      topic.author.userId === user.userId ||
      (topic.opensBy === 'like' && posts.isLiked(topic, user.userId)) ||
      (topic.opensBy === 'follow' && user.followed.fan.has(topic.author.userId)) ||
      this.hasBought(topic, user)
    )
  }

  isOver({ picks }: Topic): boolean {
    return picks.length > 0 && picks.every((it) => isOver(this.world, it, this.world.clock.now))
  }

  fansOf(authorId: number): number {
    const followers = extras.filter(
      ({ userId }) => userId !== authorId && chance(145, authorId, userId) < chance(146, authorId) * 0.7,
    )
    return (
      followers.length + this.world.accounts.all.filter(({ followed }) => followed.fan.has(authorId)).length
    )
  }

  /** Of all authors of the last days, by their user ids; of one sport or of both. */
  records(sport?: number): ReadonlyMap<number, AuthorRecord> {
    const { posts, clock } = this.world
    const records = new Map<number, AuthorRecord>()
    // From the oldest on, so that the run is what the last ones make it.
    for (const topic of posts.topics.passed.reverse()) {
      if (sport !== undefined && topic.sport !== sport) continue
      const { userId } = topic.author
      const before = records.get(userId) ?? { topics: [], decided: 0, won: 0, run: 0 }
      let { decided, won, run } = before
      for (const pick of topic.picks) {
        const outcome = outcomeOf(this.world, pick, clock.now)
        if (!outcome || outcome === 'even') continue
        decided++
        if (outcome === 'won') won++
        run = outcome === 'won' ? run + 1 : 0
      }
      records.set(userId, { topics: [topic, ...before.topics], decided, won, run })
    }
    return records
  }
}

/** The label behind a name, for whoever deserves one. */
export const praise = ({ decided, won }: AuthorRecord | undefined = nobody): string =>
  decided >= 5 && won / decided >= 0.55 ? `近${decided}中${won}` : ''

export const nobody: AuthorRecord = { topics: [], decided: 0, won: 0, run: 0 }
