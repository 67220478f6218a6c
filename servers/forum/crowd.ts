import type { User } from '../accounts.ts'
import { cast } from '../cast.ts'
import { agoText } from '../clock.ts'
import { day } from '../season/calendar.ts'
import { chance } from '../season/random.ts'
import type { World } from '../world.ts'
import { isOver, outcomeOf } from './picks.ts'
import type { Topic } from './topic.ts'

/** The people of the cast who can't log in. What the others do is kept with their accounts. */
const extras = cast.filter(({ userId }) => userId > 1100)

/** Whether the operators have withheld this topic. A topic that is checked again after an edit isn't withheld. */
const isHeldBack = ({ state }: Topic) => state === 'reviewing' || state === 'refused'

/**
 * How many people of the cast have joined in on a topic, for example by liking it. Topics differ in how many they
 * attract, and people come over a day.
 */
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
  /** How many of the author's last picks were right in a row. */
  readonly run: number
}

/**
 * What the forum's people make of its topics and authors. All figures are counted from what people do and how matches
 * end.
 */
export class Crowd {
  private readonly world: World

  constructor(world: World) {
    this.world = world
  }

  /** The figures of a topic that every list and its own page show. */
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

  /** The records of all authors of the last days by their user ids, in one sport or in both. */
  records(sport?: number): ReadonlyMap<number, AuthorRecord> {
    const { posts, clock } = this.world
    const records = new Map<number, AuthorRecord>()
    // The oldest topics come first, so that `run` ends with the latest ones.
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

/** The praise behind an author's name. Only authors with a good record have it. */
export const praise = ({ decided, won }: AuthorRecord | undefined = nobody): string =>
  decided >= 5 && won / decided >= 0.55 ? `近${decided}中${won}` : ''

export const nobody: AuthorRecord = { topics: [], decided: 0, won: 0, run: 0 }
