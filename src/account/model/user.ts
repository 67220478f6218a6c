import { UserRank } from '#/account/model/user_rank.ts'
import { AuthorType } from '#/account/type/author_type.ts'
import { NearKickoffApplyStatus } from '#/account/type/near_kickoff_apply_status.ts'
import { readMembers, type ValuesOf, writeMembers } from '#/core/json/json_members.ts'
import { flag, integer, number, optional, orElse, text, texts } from '#/core/json/read_json.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'
import { mask } from '#/framework/vq_http/mask.ts'

/** Some servers write these numbers as texts. */
const looseInteger = (json: unknown) =>
  typeof json === 'number' || typeof json === 'string' ? toIntOrNull(json) : undefined

const members = {
  userId: integer,
  userName: text,
  /** The bound phone number, partly hidden; empty for who has none. */
  handset: orElse(text, ''),
  isExperter: ['IsExperter', flag],
  headerPic: text,
  fans: integer,
  desc: text,
  /** The coin balance. */
  yuanbao: number,
  coin: integer,
  queryMoney: ['QueryMoney', integer],
  /** Unread messages. */
  msgCount: integer,
  islikeUser: optional(flag),
  guessCount: ['GuessCount', integer],
  hasGuess: ['HasGuess', optional(integer)],
  tooltip: ['Tooltip', text],
  /** There is a bank account to pay out to. */
  isBind: ['IsBind', flag],
  /** Each pays for seeing one prediction. */
  queryTicket: integer,
  /** Each starts the record of predictions anew. */
  resetTicket: integer,
  isMsg: optional(flag),
  rssBeginHour: optional(integer),
  rssHours: optional(integer),
  geTuiID: text,
  hasFocus: optional(flag),
  /** Answers to feedback that wait to be read. */
  feedbackNum: ['FeedbackNum', integer],
  straightWinNum: ['StraightWinNum', integer],
  awardNum: ['AwardNum', integer],
  userLevel: ['UserLevel', optional(integer)],
  coinList: optional(texts),
  focusWeekWinrate: optional(number),
  channelId: optional(integer),
  /** Coins can be exchanged for money. */
  canGetYuanbao: flag,
  /** The identity is verified, which comments and topics require. */
  isBindIdNumber: ['IsBindIdNumber', flag],
  isShowDepositAd: flag,
  canModifyUserName: optional(flag),
  /** Has paid for an app without adverts. */
  closeAd: ['CloseAd', optional(flag)],
  closeAdTime: ['CloseAdTime', looseInteger],
  /** All features are open, whatever the switches say. */
  isOpen: ['IsOpen', optional(flag)],
  marketImg: ['MarketImg', optional(text)],
  marketLink: ['MarketLink', optional(text)],
  vipEndTime: ['VipEndTime', looseInteger],
  week: ['week', UserRank.fromJson, UserRank.toJson],
  month: ['month', UserRank.fromJson, UserRank.toJson],
  season: ['season', UserRank.fromJson, UserRank.toJson],
  /** The account was made by this login. */
  isNew: ['IsNew', flag],
  couponNum: ['CouponNum', orElse(integer, 0)],
  nearKickoffApplyStatus: ['onSpotStatus', NearKickoffApplyStatus.of],
  authorType: ['writerState', AuthorType.of],
  isVip: ['IsVip', orElse(flag, false)],
} as const

type Values = ValuesOf<typeof members>
const Values = Object as unknown as new () => Values

const secrets: readonly string[] = ['handset', 'geTuiID'] satisfies (keyof Values)[]

/** The account as the servers describe it. */
export class User extends Values {
  /** Throws where something required is missing or of another kind. */
  static fromJson(json: unknown): User {
    return Object.assign(new User(), readMembers(members, json))
  }

  /** What the phone keeps; `fromJson` reads it back. */
  toJson(): Record<string, unknown> {
    return writeMembers(members, this)
  }

  /** For logs. */
  override toString(): string {
    const parts = Object.entries(this).map(([name, value]) => {
      const shown = secrets.includes(name) ? mask : value instanceof Object ? '…' : (value ?? null)
      return `${name}: ${shown}`
    })
    return `User{${parts.join(', ')}}`
  }
}
