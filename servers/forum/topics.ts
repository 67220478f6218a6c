import type { SportCode } from '../chat/chat_rooms.ts'
import type { Clock } from '../clock.ts'
import { type Season, subjectOf } from '../posts/match_articles.ts'
import { day, type Fixture, hour, minute } from '../season/calendar.ts'
import { firstTopics } from './first_topics.ts'
import { subjectIn, topicsAbout } from './match_topics.ts'
import type { ReviewState, Topic } from './topic.ts'

/** How long a topic stands in the lists. About three hundred topics are there at a time. */
export const listed = 10 * day
const reviewTime = minute
/** This many topics can be promoted at the same time. */
const places = 4

/** A request that published or changed a topic, with the fields that the app sent. */
export interface SentTopic {
  readonly topicId: number
  readonly userId: number
  readonly at: number
  readonly what: 'publish' | 'edit'
  readonly fields: Readonly<Partial<Record<string, string>>>
}

/** The forum's topics. Those about matches follow from the season, so only what users changed is stored. */
export class Topics {
  /** The settings that the operators can change. Hours are those in China. */
  readonly settings = {
    pricePerHour: 20,
    hours: 12,
    prices: '0,5,10,20',
    matches: 3,
    closedFrom: 2,
    closedHours: 5,
  }
  readonly sent: SentTopic[] = []
  private readonly clock: Clock
  private readonly season: Season
  /** The topics about matches. The key is the match's number with the sport's number behind it. */
  private readonly ofMatches = new Map<number, readonly Topic[]>()
  /** All other topics, by their own numbers. */
  private others: Map<number, Topic> | undefined
  /**
   * The recent topics about matches, kept for a minute: finding them takes a while, and a feed needs them for each row.
   */
  private recent: { readonly minute: number; readonly topics: readonly Topic[] } | undefined
  private lastId = 1000

  constructor(clock: Clock, season: Season) {
    this.clock = clock
    this.season = season
  }

  /** All topics of the last days, the newest first. Those that haven't passed the review are among them. */
  get all(): Topic[] {
    const { now } = this.clock
    const thisMinute = Math.floor(now / minute)
    if (this.recent?.minute !== thisMinute)
      this.recent = { minute: thisMinute, topics: this.onMatches(now - listed, now + day) }
    return [...this.recent.topics, ...this.opened().values()]
      .filter(({ at }) => at <= now && at > now - listed)
      .sort((a, b) => b.at - a.at || b.id - a.id)
  }

  /** The topics that everybody can see. */
  get passed(): Topic[] {
    return this.all.filter((topic) => this.stateOf(topic) === 'passed')
  }

  about(code: SportCode, matchId: number): Topic[] {
    return this.passed.filter(({ picks }) =>
      picks.some(({ subject }) => subject.code === code && subject.match.id === matchId),
    )
  }

  find(id: number): Topic | undefined {
    const topic = this.opened().get(id) ?? this.onMatch(id)
    return topic && topic.at <= this.clock.now ? topic : undefined
  }

  /**
   * A topic that cost `price` at this time, for a purchase in a user's history. Only football is searched, which is
   * quick.
   */
  soldAt(price: number, at: number): Topic {
    for (let to = at + day; ; to -= day) {
      const found = this.season.football
        .bigMatches(to - day, to)
        .flatMap((match) => this.written(1, match))
        .find((topic) => topic.price === price && topic.at <= at)
      if (found) return found
    }
  }

  add(topic: Omit<Topic, 'id' | 'at' | 'sentAt'>): Topic {
    const { now } = this.clock
    const added = { ...topic, id: ++this.lastId, at: now, sentAt: now }
    this.opened().set(added.id, added)
    return added
  }

  stateOf({ state, sentAt }: Topic): ReviewState {
    return state ?? (this.clock.now < sentAt + reviewTime ? 'reviewing' : 'passed')
  }

  isPromoted({ promotion }: Topic): boolean {
    const { now } = this.clock
    return typeof promotion === 'object' && promotion.from <= now && promotion.until > now
  }

  /** When a promotion would begin if the user bought it now. */
  get nextPromotion(): number {
    const { now } = this.clock
    const ends = this.all
      .flatMap(({ promotion }) => (typeof promotion === 'object' ? promotion.until : []))
      .filter((until) => until > now)
      .sort((a, b) => a - b)
    const { closedFrom, closedHours } = this.settings
    const free = ends.length < places ? now : ends[ends.length - places]!
    const zone = 8 * hour
    const sinceClosed = (((free + zone - closedFrom * hour) % day) + day) % day
    return sinceClosed < closedHours * hour ? free - sinceClosed + closedHours * hour : free
  }

  /**
   * The topics that exist at the start. Their times count from the first use, since tests set the clock after the
   * start.
   */
  private opened(): Map<number, Topic> {
    this.others ??= new Map(firstTopics(this.season, this.clock.now).map((topic) => [topic.id, topic]))
    return this.others
  }

  private onMatches(from: number, to: number): Topic[] {
    const { football, basketball } = this.season
    return [
      ...football.bigMatches(from, to).flatMap((match) => this.written(1, match)),
      ...basketball.bigMatches(from, to).flatMap((match) => this.written(2, match)),
    ]
  }

  private onMatch(id: number): Topic | undefined {
    const { code, matchId } = subjectIn(id) ?? {}
    const sport = code === 2 ? this.season.basketball : this.season.football
    const match = code && sport.calendar.fixture(matchId!)
    return match && sport.isBig(match) ? this.written(code, match).find((it) => it.id === id) : undefined
  }

  private written(code: SportCode, match: Fixture): readonly Topic[] {
    const key = match.id * 10 + code
    const topics = this.ofMatches.get(key) ?? topicsAbout(this.season, subjectOf(code, match))
    this.ofMatches.set(key, topics)
    return topics
  }
}
