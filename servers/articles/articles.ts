import type { Author } from '../cast.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import type { Clock } from '../clock.ts'
import { isWrittenAbout } from '../experts.ts'
import { isOver, outcomeOf } from '../forum/picks.ts'
import { type Season, subjectOf } from '../posts/match_articles.ts'
import type { Basketball } from '../season/basketball.ts'
import { day, type Fixture, minute } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import type { Article } from './article.ts'
import { columnOf, columns } from './columns.ts'
import { articlesAbout, longestLead, matchOfArticle } from './match_articles.ts'

/** Authors' records count the articles of this long. */
const remembered = 30 * day
/** How long an article stands in the lists. */
const listed = 2 * day
const reviewTime = minute

export const Review = { waiting: 1, refused: 2, published: 3 } as const
export type Review = (typeof Review)[keyof typeof Review]
export const reviewNames: Readonly<Record<Review, string>> = { 1: '审核中', 2: '未通过', 3: '已发布' }

/** An article that a user published, or that was ordered through `/control/`. */
export interface Published {
  readonly article: Article
  /** The result of the review, if it was ordered through `/control/`. */
  decided?: Review
}

/** A tip that the end of its match has proved right or wrong. */
export interface Decided {
  readonly article: Article
  readonly match: Fixture
  readonly code: SportCode
  readonly isWon: boolean
}

/**
 * All that experts write: articles that follow from the season, older columns, and what was published since the start.
 */
export class Articles {
  private readonly clock: Clock
  private readonly season: Season
  private readonly byMatch = new Map<string, readonly Article[]>()
  /** The articles of each day whose matches can't change any more. */
  private readonly byDay = new Map<number, readonly Article[]>()
  private readonly outcomes = new Map<Article, { version: string; outcome: ReturnType<typeof outcomeOf> }>()
  private firstLook: number | undefined
  private lastId = 1000
  /** The newest last. */
  readonly published: Published[] = []

  constructor(clock: Clock, football: Football, basketball: Basketball) {
    this.clock = clock
    this.season = { football, basketball }
  }

  /** All articles that are out, the newest first. */
  get all(): Article[] {
    return this.outSince(this.clock.now - remembered)
  }

  get listed(): Article[] {
    return this.outSince(this.clock.now - listed)
  }

  /** The articles that came out after `time`, the newest first. */
  outSince(time: number): Article[] {
    const { now } = this.clock
    const { calendar } = this.season.football
    const found = [...this.passed, ...columns(this.start)]
    for (let date = calendar.dayOf(time); date <= calendar.dayOf(now + longestLead); date++)
      found.push(...this.ofDay(date))
    return found.filter(({ at }) => at > time && at <= now).sort((a, b) => b.at - a.at || b.id - a.id)
  }

  on(code: SportCode, matchId: number): Article[] {
    const match = this.sportOf(code).calendar.fixture(matchId)
    const own = this.passed.filter(
      ({ tip }) => tip?.subject.code === code && tip.subject.match.id === matchId,
    )
    return [...own, ...(match ? this.about(code, match) : [])].filter(({ at }) => at <= this.clock.now)
  }

  find(id: number): Article | undefined {
    const own = this.published.find(({ article }) => article.id === id)
    if (own) return own.article
    const { code, matchId } = matchOfArticle(id)
    return columnOf(id, this.start) ?? this.on(code, matchId).find((article) => article.id === id)
  }

  /** Whether a user or an order published the article. All others follow from the season. */
  isPublished(id: number): boolean {
    return this.published.some(({ article }) => article.id === id)
  }

  /** Whether the tip can still be of use: its match isn't over. */
  isOnSale(article: Article): boolean {
    return article.tip !== undefined && !isOver(this.season, article.tip, this.clock.now)
  }

  outcomeOf(article: Article): ReturnType<typeof outcomeOf> {
    const { tip } = article
    if (!tip) return undefined
    const version = this.sportOf(tip.subject.code).version(tip.subject.match)
    const known = this.outcomes.get(article)
    if (known?.version === version && tip.subject.match.startsAt < this.clock.now) return known.outcome
    const outcome = outcomeOf(this.season, tip, this.clock.now)
    if (outcome) this.outcomes.set(article, { version, outcome })
    return outcome
  }

  /** The decided tips of each author, the latest match first. */
  decided(): ReadonlyMap<Author, readonly Decided[]> {
    const found = new Map<Author, Decided[]>()
    for (const article of this.all) {
      const outcome = this.outcomeOf(article)
      if (!article.tip || !outcome || outcome === 'even') continue
      const { code, match } = article.tip.subject
      const tips = found.get(article.writer) ?? []
      found.set(article.writer, tips)
      tips.push({ article, match, code, isWon: outcome === 'won' })
    }
    for (const tips of found.values()) tips.sort((a, b) => b.match.startsAt - a.match.startsAt)
    return found
  }

  publish(article: Omit<Article, 'id' | 'at'>, decided?: Review): Published {
    const published = { article: { ...article, id: ++this.lastId, at: this.clock.now }, decided }
    this.published.push(published)
    return published
  }

  reviewOf({ article, decided }: Published): Review {
    if (decided) return decided
    if (this.clock.now < article.at + reviewTime) return Review.waiting
    const isAdvert = `${article.title}${article.text}`.includes('广告')
    return isAdvert ? Review.refused : Review.published
  }

  private get passed(): Article[] {
    return this.published.filter((it) => this.reviewOf(it) === Review.published).map(({ article }) => article)
  }

  /** When articles were first asked for. The servers' start would be too early: tests set the clock after it. */
  private get start(): number {
    this.firstLook ??= this.clock.now
    return this.firstLook
  }

  private ofDay(date: number): readonly Article[] {
    const known = this.byDay.get(date)
    if (known) return known
    const found = ([1, 2] as const).flatMap((code) => {
      const { calendar } = this.sportOf(code)
      const start = calendar.startOf(date)
      const competitions = calendar.competitions.filter(({ isHot, isTop }) => isHot || isTop)
      return calendar.between(start, start + day, competitions).flatMap((match) => this.about(code, match))
    })
    if (this.season.football.calendar.startOf(date) + 2 * day < this.clock.now) this.byDay.set(date, found)
    return found
  }

  private about(code: SportCode, match: Fixture): readonly Article[] {
    if (!isWrittenAbout(this.sportOf(code), match)) return []
    // Who plays in a knock-out can still change when a test changes the matches before it.
    const key = [code, match.id, match.homeId, match.awayId].join(' ')
    const found = this.byMatch.get(key) ?? articlesAbout(this.season, subjectOf(code, match))
    this.byMatch.set(key, found)
    return found
  }

  private sportOf(code: SportCode): Football | Basketball {
    return code === 2 ? this.season.basketball : this.season.football
  }
}
