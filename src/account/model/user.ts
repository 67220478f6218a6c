import { UserRank } from '#/account/model/user_rank.ts'
import { AuthorType } from '#/account/type/author_type.ts'
import { NearKickoffApplyStatus } from '#/account/type/near_kickoff_apply_status.ts'
import { readMembers, type ValuesOf, writeMembers } from '#/core/json/json_members.ts'
import { flag, integer, number, optional, orElse, text, texts } from '#/core/json/read_json.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'
import { mask } from '#/framework/vq_http/mask.ts'

/** Some servers write these numbers as strings. */
const looseInteger = (json: unknown) =>
  typeof json === 'number' || typeof json === 'string' ? toIntOrNull(json) : undefined

const members = {
  userId: integer,
  userName: text,
  /** The bound phone number, partly hidden. Empty if the user has none. */
  handset: orElse(text, ''),
  isExperter: ['IsExperter', flag],
  headerPic: text,
  fans: integer,
  desc: text,
  /** The coin balance. */
  yuanbao: number,
  coin: integer,
  queryMoney: ['QueryMoney', integer],
  /** The number of unread messages. */
  msgCount: integer,
  islikeUser: optional(flag),
  guessCount: ['GuessCount', integer],
  hasGuess: ['HasGuess', optional(integer)],
  tooltip: ['Tooltip', text],
  /** Whether there is a bank account for payouts. */
  isBind: ['IsBind', flag],
  /** The number of tickets. Each ticket pays for seeing one prediction. */
  queryTicket: integer,
  /**
   * The number of tickets of another kind. Each one lets the user clear their record of predictions and start again.
   */
  resetTicket: integer,
  isMsg: optional(flag),
  rssBeginHour: optional(integer),
  rssHours: optional(integer),
  geTuiID: text,
  hasFocus: optional(flag),
  /** The number of answers to feedback that the user hasn't read. */
  feedbackNum: ['FeedbackNum', integer],
  straightWinNum: ['StraightWinNum', integer],
  awardNum: ['AwardNum', integer],
  userLevel: ['UserLevel', optional(integer)],
  coinList: optional(texts),
  focusWeekWinrate: optional(number),
  channelId: optional(integer),
  /** Whether coins can be exchanged for money. */
  canGetYuanbao: flag,
  /** Whether the user's identity is verified. Writing comments and topics requires this. */
  isBindIdNumber: ['IsBindIdNumber', flag],
  isShowDepositAd: flag,
  canModifyUserName: optional(flag),
  /** Whether the user has paid for an app without adverts. */
  closeAd: ['CloseAd', optional(flag)],
  closeAdTime: ['CloseAdTime', looseInteger],
  /** Whether all features are open to this user, whatever the servers' switches say. */
  isOpen: ['IsOpen', optional(flag)],
  marketImg: ['MarketImg', optional(text)],
  marketLink: ['MarketLink', optional(text)],
  vipEndTime: ['VipEndTime', looseInteger],
  week: ['week', UserRank.fromJson, UserRank.toJson],
  month: ['month', UserRank.fromJson, UserRank.toJson],
  season: ['season', UserRank.fromJson, UserRank.toJson],
  /** Whether this login has created the account. */
  isNew: ['IsNew', flag],
  couponNum: ['CouponNum', orElse(integer, 0)],
  nearKickoffApplyStatus: ['onSpotStatus', NearKickoffApplyStatus.of],
  authorType: ['writerState', AuthorType.of],
  isVip: ['IsVip', orElse(flag, false)],
} as const

type Values = ValuesOf<typeof members>
const Values = Object as unknown as new () => Values

const secrets: readonly string[] = ['handset', 'geTuiID'] satisfies (keyof Values)[]

/** The user's account as the servers describe it. */
export class User extends Values {
  /** Throws if a required member is missing or has the wrong type. */
  static fromJson(json: unknown): User {
    return Object.assign(new User(), readMembers(members, json))
  }

  /** The form in which the phone stores the user. `fromJson` reads it. */
  toJson(): Record<string, unknown> {
    return writeMembers(members, this)
  }

  /** The text for logs, without secrets. */
  override toString(): string {
    const parts = Object.entries(this).map(([name, value]) => {
      const shown = secrets.includes(name) ? mask : value instanceof Object ? '…' : (value ?? null)
      return `${name}: ${shown}`
    })
    return `User{${parts.join(', ')}}`
  }
}
