import { authors, type Person } from '../cast.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import { talkers } from '../chat/talk.ts'
import { type Clock, chinaTime } from '../clock.ts'
import { Topics } from '../forum/topics.ts'
import type { Basketball } from '../season/basketball.ts'
import { day, type Fixture, minute } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { between, chance, pick } from '../season/random.ts'
import {
  matchLink,
  matchPage,
  preview,
  previewLead,
  report,
  type Season,
  subjectOf,
} from './match_articles.ts'
import type { Comment, Post } from './post.ts'
import { type SportTexts, textsFor } from './sport_texts.ts'

/** An article's number is that of its match with one of these digits behind it. */
const kinds: readonly { digit: number; code: SportCode; isReport: boolean }[] = [
  { digit: 1, code: 1, isReport: false },
  { digit: 2, code: 1, isReport: true },
  { digit: 3, code: 2, isReport: false },
  { digit: 4, code: 2, isReport: true },
]

/** The number of the article that stands above all others. */
const pinnedId = 7

/** How long an article stands in the list. About sixty articles are there at a time. */
const listed = 2 * day
const answerTime = minute
const firstCommentsEvery = 10 * minute

const remarks: SportTexts = [
  '写得不错，收藏了',
  '主队今年状态真的可以',
  ['不看好客队，防线太老', '不看好客队，内线太软'],
  '数据很详细，辛苦',
  ['这场我看平局', '这场我看要打加时'],
  '昨晚熬夜看的，值了',
  '裁判那个判罚还是有争议吧？',
  [
    '第一段说得对。<br>第二段我不同意，边路明明更有威胁。',
    '第一段说得对。<br>第二段我不同意，三分线外明明更有威胁。',
  ],
  '<p style="color: #111; font-size: 30px">说三遍：稳住！稳住！稳住！</p>',
  '有没有一起看球的',
  '6666',
  [
    '作为二十年的老球迷，说一句公道话：输赢都是一时的，青训和管理才决定一支球队能走多远，希望管理层能听到球迷的声音',
    '作为二十年的老球迷，说一句公道话：输赢都是一时的，选秀和管理才决定一支球队能走多远，希望管理层能听到球迷的声音',
  ],
]
const answers = ['说得对', '同意！', '我看未必', '哈哈哈，英雄所见略同', '赛后再来看你这句话']

/** Articles and topics with their comments and likes. Those of the cast follow from the season. */
export class Posts {
  private readonly clock: Clock
  private readonly season: Season
  /** Previews that `/control/` published early, with the time when they came out. */
  private readonly early = new Map<number, number>()
  private readonly comments = new Map<number, Comment[]>()
  private readonly likes = new Map<number, Set<number>>()
  /** Texts that `/control/` added to posts. */
  private readonly additions = new Map<number, string>()
  private lastCommentId = 0
  readonly topics: Topics

  constructor(clock: Clock, football: Football, basketball: Basketball) {
    this.clock = clock
    this.season = { football, basketball }
    this.topics = new Topics(clock, this.season)
  }

  /** The articles of the hub, the newest first. The pinned one stands above them. */
  get articles(): Post[] {
    const { now } = this.clock
    const found = new Map<number, Post>()
    const add = (post: Post | undefined) => post && post.at > now - listed && found.set(post.id, post)
    for (const { digit, code } of kinds) {
      const big = this.sportOf(code).bigMatches(now - listed - day, now + previewLead)
      for (const { id } of big) add(this.find(id * 10 + digit))
    }
    for (const id of this.early.keys()) add(this.find(id))
    const sorted = [...found.values()].sort((a, b) => b.at - a.at || b.id - a.id)
    // One row opens its match instead of a text.
    const live = sorted.find(({ id }) => id % 10 === 1)
    const rows = sorted.map((post) => (post === live ? { ...post, route: this.matchPageOf(post) } : post))
    return [this.pinned(), ...rows]
  }

  find(id: number): Post | undefined {
    const post = (id === pinnedId ? this.pinned() : this.topics.find(id)) ?? this.articleOf(id)
    const addition = this.additions.get(id)
    return post && addition ? { ...post, content: (host) => post.content(host) + addition } : post
  }

  /** Publishes the next `count` previews now. */
  publish(count: number): void {
    const { now } = this.clock
    const waiting = kinds
      .filter(({ isReport }) => !isReport)
      .flatMap(({ digit, code }) =>
        this.sportOf(code)
          .bigMatches(now, now + 30 * day)
          .map((match) => ({ id: match.id * 10 + digit, startsAt: match.startsAt })),
      )
      .filter(({ id }) => !this.find(id))
      .sort((a, b) => a.startsAt - b.startsAt)
    for (const { id } of waiting.slice(0, count)) this.early.set(id, now)
  }

  addText(post: Post, html: string): void {
    this.additions.set(post.id, (this.additions.get(post.id) ?? '') + html)
  }

  /** The comments on a post, the newest first. */
  commentsOf(post: Post): Comment[] {
    const { now } = this.clock
    return this.allCommentsOf(post)
      .filter(({ at }) => at <= now)
      .sort((a, b) => b.at - a.at || b.id - a.id)
      .map((comment) => ({ ...comment, answers: comment.answers.filter(({ at }) => at <= now) }))
  }

  comment(post: Post, userId: number, content: string, at = this.clock.now): Comment {
    const comment = { id: ++this.lastCommentId, userId, at, content, answers: [] }
    this.allCommentsOf(post).push(comment)
    return comment
  }

  /** Has somebody answer a comment after a while. */
  answer(comment: Comment): { answer: Comment; by: Person } {
    const id = ++this.lastCommentId
    const by = pick(talkers, 95, id)
    const content = pick(answers, 96, id)
    const answer = { id, userId: by.userId, at: comment.at + answerTime, content, answers: [] }
    comment.answers.push(answer)
    return { answer, by }
  }

  isLiked({ id }: Post, userId: number | undefined): boolean {
    return userId !== undefined && Boolean(this.likes.get(id)?.has(userId))
  }

  /** Likes a post. A like can't be taken back. */
  like({ id }: Post, userId: number): void {
    this.likes.set(id, new Set(this.likes.get(id)).add(userId))
  }

  /** The likes of users with an account. */
  likesOf({ id }: Post): number {
    return this.likes.get(id)?.size ?? 0
  }

  /** A post's readers and likes. They grow over a day. */
  readersOf(post: Post): { browseNum: number; likeNum: number } {
    const share = Math.min((this.clock.now - post.at) / day, 1)
    const browseNum = Math.floor(share * between(200, 20_000, 97, post.id))
    return { browseNum, likeNum: Math.floor(browseNum / 40) + this.likesOf(post) }
  }

  private sportOf(code: SportCode) {
    return code === 2 ? this.season.basketball : this.season.football
  }

  private matchPageOf({ id, sport = 1 }: Post): string | undefined {
    const match = this.sportOf(sport).calendar.fixture(Math.floor(id / 10))
    return match && matchPage(subjectOf(sport, match))
  }

  private articleOf(id: number): Post | undefined {
    const { now } = this.clock
    const kind = kinds.find(({ digit }) => digit === id % 10)
    if (!kind) return undefined
    const sport = this.sportOf(kind.code)
    const match = sport.calendar.fixture(Math.floor(id / 10))
    if (!match || !sport.isBig(match)) return undefined
    const at = kind.isReport ? this.endOf(kind.code, match) : this.previewedAt(id, match)
    if (at === undefined || at > now) return undefined
    return (kind.isReport ? report : preview)(this.season, subjectOf(kind.code, match), id, at)
  }

  private previewedAt(id: number, { startsAt }: Fixture): number {
    return this.early.get(id) ?? startsAt - previewLead
  }

  /** When a match ended. There is no such time if it wasn't played to its end. */
  private endOf(code: SportCode, match: Fixture): number | undefined {
    const sport = this.sportOf(code)
    return sport.hadEnded(match, this.clock.now) ? sport.timeline(match).phases.at(-1)!.at : undefined
  }

  private pinned(): Post {
    const { football, basketball } = this.season
    const { now } = this.clock
    const from = football.calendar.startOf(football.calendar.dayOf(now))
    const subjects = [
      ...football.bigMatches(from, from + day).map((match) => subjectOf(1, match)),
      ...basketball.bigMatches(from, from + day).map((match) => subjectOf(2, match)),
    ]
    const [, month, date] = chinaTime(from).match(/^.{4}(..)(..)/)!
    return {
      id: pinnedId,
      at: from - day,
      author: authors[1]!,
      title: `${Number(month)}月${Number(date)}日看点：${subjects.length}场焦点战，你会为哪一场熬夜？`,
      board: '球迷圈',
      isPinned: true,
      commentCount: 130,
      content: () =>
        `<p>这一天值得看的比赛都在这里，点开就有阵容和分析。</p>${subjects.map((subject) => `<p>${matchLink(subject)}</p>`).join('')}`,
    }
  }

  /** All comments on a post, also those that the cast will write within a day. */
  private allCommentsOf({ id, at, sport = 1, commentCount, firstComments = [] }: Post): Comment[] {
    let comments = this.comments.get(id)
    if (!comments) {
      const count = commentCount ?? between(0, 24, 98, id)
      const own = textsFor(sport, remarks)
      const times = Array.from({ length: count }, (_, index) =>
        Math.round(at + chance(100, id, index) ** 2 * day),
      )
      comments = times
        .sort((a, b) => a - b)
        .map((time, index) => ({
          id: ++this.lastCommentId,
          userId: pick(talkers, 99, id, index).userId,
          at: time,
          // Neighbours never say the same.
          content: own[(id + index * 5) % own.length]!,
          answers: [],
        }))
      for (const [index, said] of firstComments.entries())
        comments.push({
          ...said,
          id: ++this.lastCommentId,
          at: at + (index + 1) * firstCommentsEvery,
          answers: [],
        })
      this.comments.set(id, comments)
    }
    return comments
  }
}
