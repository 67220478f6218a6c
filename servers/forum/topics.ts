import type { SportCode } from '../chat/chat_rooms.ts'
import type { Clock } from '../clock.ts'
import { type Season, subjectOf } from '../posts/match_articles.ts'
import { day, type Fixture, hour, minute } from '../season/calendar.ts'
import { firstTopics } from './first_topics.ts'
import { subjectIn, topicsAbout } from './match_topics.ts'
import type { ReviewState, Topic } from './topic.ts'

/** About three hundred topics. */
export const listed = 10 * day
const reviewTime = minute
/** So many topics are promoted at the same time. */
const places = 4

/** What was sent to have a topic published or changed, as the app wrote it. */
export interface SentTopic {
  readonly topicId: number
  readonly userId: number
  readonly at: number
  readonly what: 'publish' | 'edit'
  readonly fields: Readonly<Partial<Record<string, string>>>
}

/** The forum's topics. Those on the matches follow from the season; only what somebody changed is kept. */
export class Topics {
  /** Hours are those in China. */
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
  /** By the match's number with its sport behind it. */
  private readonly ofMatches = new Map<number, readonly Topic[]>()
  /** By their own numbers. */
  private others: Map<number, Topic> | undefined
  /** To look through the season takes a while, and a feed does it for each of its rows. */
  private recent: { readonly minute: number; readonly topics: readonly Topic[] } | undefined
  private lastId = 1000

  constructor(clock: Clock, season: Season) {
    this.clock = clock
    this.season = season
  }

  /** All of the last days, also those that haven't passed; the newest first. */
  get all(): Topic[] {
    const { now } = this.clock
    const thisMinute = Math.floor(now / minute)
    if (this.recent?.minute !== thisMinute)
      this.recent = { minute: thisMinute, topics: this.onMatches(now - listed, now + day) }
    return [...this.recent.topics, ...this.opened().values()]
      .filter(({ at }) => at <= now && at > now - listed)
      .sort((a, b) => b.at - a.at || b.id - a.id)
  }

  /** What anybody can see. */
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

  /** One that cost so much at some moment: what somebody may have bought then. In football, where it is quickly found. */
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

  /** When a promotion would begin that is bought now. */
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

  /** The first ones get their times when somebody looks: tests set the clock first. */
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
