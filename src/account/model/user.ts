import {
  flag,
  integer,
  number,
  optional,
  orElse,
  readMembers,
  text,
  texts,
  type ValuesOf,
  writeMembers,
} from '#/account/model/json_members.ts'
import { UserRank } from '#/account/model/user_rank.ts'
import { AuthorType } from '#/account/type/author_type.ts'
import { NearKickoffApplyStatus } from '#/account/type/near_kickoff_apply_status.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'
import { mask } from '#/framework/vq_http/mask.ts'

/** Some servers write these numbers as texts. */
const looseInteger = (json: unknown) =>
  typeof json === 'number' || typeof json === 'string' ? toIntOrNull(json) : undefined

const members = {
  userId: ['userId', integer],
  userName: ['userName', text],
  /** The bound phone number, partly hidden; empty for who has none. */
  handset: ['handset', orElse(text, '')],
  isExperter: ['IsExperter', flag],
  headerPic: ['headerPic', text],
  fans: ['fans', integer],
  desc: ['desc', text],
  /** The coin balance. */
  yuanbao: ['yuanbao', number],
  coin: ['coin', integer],
  queryMoney: ['QueryMoney', integer],
  /** Unread messages. */
  msgCount: ['msgCount', integer],
  islikeUser: ['islikeUser', optional(flag)],
  guessCount: ['GuessCount', integer],
  hasGuess: ['HasGuess', optional(integer)],
  tooltip: ['Tooltip', text],
  /** There is a bank account to pay out to. */
  isBind: ['IsBind', flag],
  /** Each pays for seeing one prediction. */
  queryTicket: ['queryTicket', integer],
  /** Each starts the record of predictions anew. */
  resetTicket: ['resetTicket', integer],
  isMsg: ['isMsg', optional(flag)],
  rssBeginHour: ['rssBeginHour', optional(integer)],
  rssHours: ['rssHours', optional(integer)],
  geTuiID: ['geTuiID', text],
  hasFocus: ['hasFocus', optional(flag)],
  /** Answers to feedback that wait to be read. */
  feedbackNum: ['FeedbackNum', integer],
  straightWinNum: ['StraightWinNum', integer],
  awardNum: ['AwardNum', integer],
  userLevel: ['UserLevel', optional(integer)],
  coinList: ['coinList', optional(texts)],
  focusWeekWinrate: ['focusWeekWinrate', optional(number)],
  channelId: ['channelId', optional(integer)],
  /** Coins can be exchanged for money. */
  canGetYuanbao: ['canGetYuanbao', flag],
  /** The identity is verified, which comments and topics require. */
  isBindIdNumber: ['IsBindIdNumber', flag],
  isShowDepositAd: ['isShowDepositAd', flag],
  canModifyUserName: ['canModifyUserName', optional(flag)],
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
