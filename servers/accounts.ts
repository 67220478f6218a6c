import type { Articles } from './articles/articles.ts'
import { authors, cast, type Person, personOf, predictors } from './cast.ts'
import { type Clock, chinaTime } from './clock.ts'
import { decrypt } from './crypto.ts'
import type { Predictions } from './guess/predictions.ts'
import { earlierLettersOf } from './mailbox/earlier_letters.ts'
import { Mailbox } from './mailbox/mailbox.ts'
import { notices, senderOf } from './mailbox/senders.ts'
import type { Plans } from './plan/plans.ts'
import type { Posts } from './posts/posts.ts'
import { CouponBook } from './wallet/coupons.ts'
import { earlierMovementsOf } from './wallet/earlier_movements.ts'
import { Purse } from './wallet/purse.ts'

/** A user as the app receives them, under the field names of the replies. */
export interface Profile {
  readonly userId: number
  userName: string
  /** The bound phone number with its middle hidden. */
  handset: string
  IsExperter: boolean
  headerPic: string
  fans: number
  desc: string
  /** The coin balance. */
  yuanbao: number
  coin: number
  QueryMoney: number
  msgCount: number
  GuessCount: number
  Tooltip: string
  /** A bank card is bound. */
  IsBind: boolean
  queryTicket: number
  resetTicket: number
  geTuiID: string
  FeedbackNum: number
  StraightWinNum: number
  AwardNum: number
  canGetYuanbao: boolean
  IsBindIdNumber: boolean
  isShowDepositAd: boolean
  week: Rank | 'null'
  month: Rank | 'null'
  season: Rank | 'null'
  IsNew: boolean
  CouponNum: number
  IsVip: boolean
  /** When the membership ends, in seconds since 1970; 0 without a membership. `CloseAdTime` has the same form. */
  VipEndTime: number
  CloseAd: boolean
  CloseAdTime: number
  canModifyUserName: boolean
  /** 1 if the user is an author of articles. */
  writerState: number
  /** An author's application for the service before kick-off: 1 none, 2 applied, 3 approved. */
  onSpotStatus: number
  /** The picture of an advert for the app itself. `MarketLink` is the address that it opens. */
  MarketImg: string
  MarketLink: string
}

interface Rank {
  Type: number
  winRate: number
  bonus: number
  bonusRate: number
  bonusRank: string
  winRank: string
}

/** A user's verified identity document as its owner sees it: the middle of the number is hidden. */
export interface Identity {
  /** The code of the document's type. Type "1" is a foreign document, which has the four optional fields. */
  readonly idNumType: string
  readonly IdType: string
  readonly IdNumber: string
  readonly RealName: string
  readonly CountryCode?: string
  readonly Country?: string
  readonly Birthday?: string
  readonly Sex?: string
}

export interface Feedback {
  readonly content: string
  /** A path on the picture server. */
  readonly picture?: string
  readonly at: number
  isAnswered: boolean
}

type Role = Person['role']

interface BankCard {
  readonly bank: string
  /** The short name that tells the app which bank it is, such as "cmb". */
  readonly code: string
  readonly number: string
}

export interface User extends Omit<Profile, 'yuanbao' | 'CouponNum' | 'IsBind' | 'msgCount'> {
  phone: string
  password: string
  /** Letters that are due may still be missing here; `mailboxOf` adds them first. */
  readonly mailbox: Mailbox
  readonly purse: Purse
  readonly coupons: CouponBook
  /** The card to which the user's coins are paid out. */
  bankCard?: BankCard
  identity?: Identity
  /** The user's accounts in other apps that can log them in here. */
  readonly openIds: Set<string>
  /** The people whom the user follows, by role. Authors are listed by their tags, all others by their user ids. */
  readonly followed: Readonly<Record<Role, Set<number>>>
  /** The tags of the authors whose every article is announced to the user. */
  readonly announced: Set<number>
  /** The time up to which the user has seen the articles of followed authors. */
  articlesSeenAt?: number
  /** The time up to which the user has seen the predictions of followed people. */
  predictionsSeenAt?: number
  /** The newest stands last. */
  readonly feedback: Feedback[]
  /** A further step that the server asks for when the user logs in by password. */
  demand?: 'needsmscode' | 'changepwd'
}

export const passwordRule = '密码为6至20位，含字母和数字'

export const obeysPasswordRule = (password: string): boolean => /^(?=.*[a-z])(?=.*\d).{6,20}$/i.test(password)

const maskedPhone = (phone: string) => phone.replace(/^(.*)\d{4}(\d{4})$/, '$1****$2')

const idsOf = (...roles: Role[]) =>
  cast.filter(({ role }) => roles.includes(role)).map(({ userId }) => userId)

/** Feedback is answered after this time. */
const answerTime = 60_000

/** The user id of the first user who registers. */
const firstNewId = 2001

/**
 * The users that exist at the start; their names stand in the cast. All have the password "kairon123":
 * - 13800000001: coins and coupons, a bank card, identity verified, many followed users, answered feedback, an advert
 * - 13800000002: an author with membership, identity verified with a foreign certificate, coins that
 *   can be exchanged, but no bank card; follows many predictors and may look at three predictions for nothing
 * - 13800000003: new, with nothing
 * - 13800000004: has to add an SMS code to the password
 * - 13800000005: is asked to change the password
 */
const readyMade: readonly (Pick<User, 'phone' | 'userId'> & Partial<User>)[] = [
  {
    phone: '13800000001',
    userId: 1001,
    coin: 3600,
    queryTicket: 2,
    resetTicket: 1,
    canGetYuanbao: true,
    IsBindIdNumber: true,
    identity: { idNumType: '0', IdType: '身份证', IdNumber: '4401**********0011', RealName: '林*' },
    MarketImg: '/banner/9.svg?text=看懂赛前数据',
    MarketLink: '/web?url=%2Fnews%2F9.html',
    followed: {
      author: new Set(authors.slice(2, 25).map(({ tag }) => tag)),
      planner: new Set(idsOf('planner').slice(0, 8)),
      predictor: new Set(),
      // The last fan of the cast is left out, because they write harmful texts.
      fan: new Set(idsOf('fan', 'predictor').slice(-42, -1)),
    },
    FeedbackNum: 1,
    feedback: [{ content: '希望增加更多联赛', at: Date.parse('2026-12-20T20:00+08:00'), isAnswered: true }],
    bankCard: { bank: '招商银行', code: 'cmb', number: '6225880012341234' },
    week: { Type: 1, winRate: 0.625, bonus: 320, bonusRate: 1.35, bonusRank: '18', winRank: '27' },
  },
  {
    phone: '13800000002',
    userId: 1002,
    canGetYuanbao: true,
    fans: 1240,
    IsExperter: true,
    IsBindIdNumber: true,
    identity: {
      idNumType: '1',
      IdType: '港澳居民来往内地通行证',
      IdNumber: 'H0*****21',
      RealName: '陈**',
      CountryCode: 'HK',
      Country: '香港',
      Birthday: '1988-02-29',
      Sex: '女',
    },
    IsVip: true,
    VipEndTime: Date.parse('2027-12-31T12:00+08:00') / 1000,
    writerState: 1,
    onSpotStatus: 1,
    queryTicket: 3,
    followed: {
      author: new Set(),
      planner: new Set(),
      predictor: new Set(predictors.slice(-25).map(({ userId }) => userId)),
      fan: new Set(),
    },
  },
  { phone: '13800000003', userId: 1003 },
  { phone: '13800000004', userId: 1004, demand: 'needsmscode' },
  { phone: '13800000005', userId: 1005, demand: 'changepwd' },
]

export class Accounts {
  private readonly users = new Map<number, User>()
  private nextId = firstNewId
  private readonly clock: Clock
  private readonly posts: Posts
  private readonly articles: Articles
  private readonly sold: Parameters<typeof earlierMovementsOf>[1]
  /** The time up to which each user has been told of new articles. */
  private readonly toldUntil = new Map<User, number>()

  constructor(clock: Clock, posts: Posts, articles: Articles, predictions: Predictions, plans: Plans) {
    this.clock = clock
    this.sold = { topics: posts.topics, predictions, plans }
    this.articles = articles
    this.posts = posts
    for (const user of readyMade) {
      const { name = '', about = '' } = personOf(user.userId) ?? {}
      this.add({ password: 'kairon123', userName: name, desc: about, ...structuredClone(user) })
    }
  }

  isNameTaken(name: string): boolean {
    return (
      cast.some((person) => person.name === name) || Boolean(this.first((user) => user.userName === name))
    )
  }

  add(user: Partial<User>): User {
    const userId = user.userId ?? this.nextId++
    const phone = user.phone ?? ''
    const added: User = {
      userId,
      userName: `球友${userId}`,
      handset: maskedPhone(phone),
      IsExperter: false,
      headerPic: `/avatar/${userId}.svg`,
      fans: 0,
      desc: '',
      coin: 0,
      QueryMoney: 0,
      GuessCount: 0,
      Tooltip: '',
      queryTicket: 0,
      resetTicket: 0,
      geTuiID: '',
      FeedbackNum: 0,
      StraightWinNum: 0,
      AwardNum: 0,
      canGetYuanbao: false,
      IsBindIdNumber: false,
      isShowDepositAd: false,
      week: 'null',
      month: 'null',
      season: 'null',
      IsNew: false,
      IsVip: false,
      VipEndTime: 0,
      CloseAd: false,
      CloseAdTime: 0,
      canModifyUserName: true,
      writerState: 0,
      onSpotStatus: 0,
      MarketImg: '',
      MarketLink: '',
      phone,
      password: '',
      mailbox: new Mailbox(this.clock, () => earlierLettersOf(userId, this.posts)),
      purse: new Purse(this.clock, () => earlierMovementsOf(userId, this.sold, this.clock.now)),
      coupons: new CouponBook(this.clock, userId),
      openIds: new Set(),
      followed: { author: new Set(), planner: new Set(), predictor: new Set(), fan: new Set() },
      announced: new Set(),
      feedback: [],
      ...user,
    }
    this.users.set(userId, added)
    return added
  }

  changePhone(user: User, phone: string): void {
    user.phone = phone
    user.handset = maskedPhone(phone)
  }

  remove({ userId }: User): void {
    this.users.delete(userId)
  }

  /** The part of a user's data that may leave the server. */
  profileOf(user: User): Profile {
    const { unread } = this.mailboxOf(user)
    this.endServices(user)
    const { phone, password, openIds, followed, feedback, demand, identity, ...rest } = user
    const { purse, coupons, bankCard, mailbox, announced, articlesSeenAt, predictionsSeenAt, ...profile } =
      rest
    return {
      ...profile,
      yuanbao: purse.coins,
      msgCount: unread,
      CouponNum: coupons.usable.length,
      // Members see no adverts either.
      CloseAd: profile.CloseAd || profile.IsVip,
      IsBind: bankCard !== undefined,
    }
  }

  /** Ends the membership and the freedom from adverts once the time that was paid for is over. */
  private endServices(user: User): void {
    const now = this.clock.now / 1000
    if (user.VipEndTime && user.VipEndTime <= now) Object.assign(user, { IsVip: false, VipEndTime: 0 })
    if (user.CloseAdTime && user.CloseAdTime <= now) Object.assign(user, { CloseAd: false, CloseAdTime: 0 })
  }

  answerFeedback(user: User): void {
    for (const feedback of user.feedback) {
      if (feedback.isAnswered || this.clock.now < feedback.at + answerTime) continue
      feedback.isAnswered = true
      user.FeedbackNum++
      const letter = {
        title: '反馈已回复',
        text: `您的反馈“${feedback.content}”有了回复。`,
        address: '/feedback',
      }
      user.mailbox.send(notices, letter, feedback.at + answerTime)
    }
  }

  mailboxOf(user: User): Mailbox {
    this.answerFeedback(user)
    this.tellOfArticles(user)
    return user.mailbox
  }

  /** Sends letters about new articles by the authors whom the user follows. */
  private tellOfArticles(user: User): void {
    const { now } = this.clock
    const since = this.toldUntil.get(user) ?? now
    this.toldUntil.set(user, now)
    if (since === now) return
    for (const { id, at, title, author } of this.posts.articles) {
      if (at <= since || !user.followed.fan.has(author.userId)) continue
      const letter = { title, text: `${author.name}发布了新文章`, address: `/hubnewsdetail?newsId=${id}` }
      user.mailbox.send(senderOf(author), { ...letter, writer: author }, at)
    }
    for (const { id, at, title, writer } of this.articles.outSince(since)) {
      // Letters about all that experts write would bury the others, so users choose the authors to hear of.
      const isTold = this.articles.isPublished(id) ? user.followed.author : user.announced
      if (!isTold.has(writer.tag)) continue
      const letter = { title, text: `${writer.name}发布了新文章`, address: `/api/news/${id}.html` }
      user.mailbox.send(senderOf(writer), { ...letter, writer }, at)
    }
  }

  get all(): readonly User[] {
    return [...this.users.values()]
  }

  private first(isWanted: (user: User) => boolean): User | undefined {
    return this.all.find(isWanted)
  }

  find(userId: number): User | undefined {
    return this.users.get(userId)
  }

  byPhone(phone: string): User | undefined {
    return phone ? this.first((user) => user.phone === phone) : undefined
  }

  byOpenId(openId: string): User | undefined {
    return this.first((user) => user.openIds.has(openId))
  }

  /** The name and picture of a person as others see them: from the account, or else from the cast. */
  faceOf(userId: number): Pick<Person, 'userId' | 'name' | 'picture'> {
    const user = this.find(userId)
    const person = user && { userId, name: user.userName, picture: user.headerPic }
    return person ?? personOf(userId) ?? { userId, name: '已注销用户', picture: '' }
  }

  /** The user whom a token logs in. A broken or expired token has none, nor has one with an old password. */
  userOf(token: string): User | undefined {
    const [userId, , password, expiry = ''] = (decrypt(token) ?? '').split('|')
    const user = this.find(Number(userId))
    // The token has no password after a login by code or by another app's account.
    return expiry > chinaTime(this.clock.now) && (!password || password === user?.password) ? user : undefined
  }
}
