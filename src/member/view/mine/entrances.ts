/*
 * Describes the entrances as plain data: texts by key, an icon, a condition and what a tap does.
 * Conditions and page creators are functions, so they run with the situation of the moment and not
 * when the module loads. The grid filters the table by the conditions and then runs the chosen
 * entry, so a new entrance normally needs just an entry here.
 */
import {
  Calculator,
  CalendarCheck,
  Crown,
  FileText,
  type LucideIcon,
  MessageSquareText,
  Radio,
  ReceiptText,
  ShieldCheck,
  SlidersHorizontal,
  Swords,
  TicketPercent,
  UserRoundCheck,
} from 'lucide-react'
import type { User } from '#/account/model/user.ts'
import { AuthorType } from '#/account/type/author_type.ts'
import { NearKickoffApplyStatus } from '#/account/type/near_kickoff_apply_status.ts'
import { OpenUrl } from '#/core/config/open_url.ts'
import type { IMembershipService } from '#/core/contract/membership_service.ts'
import type { OpenSwitches } from '#/core/contract/open_control_model.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import { mineTexts } from '#/member/intl/mine_texts.ts'
import { MyFollow, PreferenceSetting } from '#/member/routes.ts'
import { MyGuess } from '#/pages/guess.ts'
import { MyPublish } from '#/pages/member.ts'
import { MessageMain } from '#/pages/message.ts'
import { CheckIn, PayedRecord } from '#/pages/wallet.ts'
import { Web, wholeWebPage } from '#/pages/web.ts'
import { isDarkMode } from '#/ui/theme/theme_mode.ts'

type Texts = (typeof mineTexts)['zh_CN']
/**
 * Keeps the keys whose text is a plain string. Each key maps to itself or to never, and indexing
 * with all keys turns that into a union without the never parts. A text that takes arguments, such
 * as meMineMainCleanAppCacheSuccess, is a function and can't be used as a title or badge.
 */
type PlainText = { [K in keyof Texts]: Texts[K] extends string ? K : never }[keyof Texts]

/** Decides which entrances are offered. */
export interface Situation {
  readonly user: User
  readonly switches: OpenSwitches
  readonly isAppStore: boolean
}

/**
 * A tap does something only if createPage or buy is set; the type doesn't enforce either. The
 * title also serves as the React key in the grid, so it has to be unique in the table.
 */
export interface Entrance {
  readonly title: PlainText
  readonly icon: LucideIcon
  /** A short word of praise beside the title. */
  readonly badge?: PlainText
  /**
   * Gives the number shown on the icon; 0 shows none.
   */
  readonly getCount?: (user: User) => number
  /**
   * Leave it out for an entrance that is always offered.
   */
  readonly isOffered?: (situation: Situation) => boolean
  /**
   * Makes a new page for each tap, so that values such as the theme and the language are read at
   * that time.
   */
  readonly createPage?: () => RouterPage
  /** Runs on a tap instead of opening a page. */
  readonly buy?: (service: IMembershipService) => Promise<void>
  readonly event?: UmengEventType
  /** Whether the user's data may change on the page, so that it has to be loaded again. */
  readonly isUserChanged?: boolean
}

/**
 * Being an author is needed for both on-the-spot entrances, and for the articles only in app store
 * builds.
 */
const isAuthor = ({ user }: Situation) => user.authorType === AuthorType.prospect

/** The entrances for a logged-in user, in their order. */
export const entrances: readonly Entrance[] = [
  {
    title: 'meMineMainItemVip',
    icon: Crown,
    badge: 'meMineMainItemVipBadge',
    createPage: () => wholeWebPage('/vip'),
  },
  {
    title: 'meMineMainItemCouponMarket',
    icon: TicketPercent,
    badge: 'meMineMainItemCouponMarketBadge',
    createPage: () => wholeWebPage('/CouponStore'),
  },
  {
    title: 'meMineMainItemDisableAd',
    icon: ShieldCheck,
    buy: (service) => service.buyAdFree(),
    event: UmengEventType.mineRemoveAd,
  },
  { title: 'meMineMainItemCheckIn', icon: CalendarCheck, createPage: () => new CheckIn() },
  {
    title: 'meMineMainItemCalculator',
    icon: Calculator,
    // Needs both: the switch alone doesn't show the calculator outside the app store channel.
    isOffered: ({ switches, isAppStore }) => switches.isOpenJcCalculator && isAppStore,
    // The address carries the dark mode and the title the language, both as they are on the tap.
    createPage: () =>
      new Web({
        url: getMarkUri(HttpRequestUrlType.m, OpenUrl.caipPath('1', isDarkMode.value)),
        title: currentTexts(mineTexts).meMineMainItemCalculator,
      }),
  },
  {
    title: 'meMineMainItemMyArticle',
    icon: FileText,
    // The switch is needed in any case. With it on, other channels show the entrance to every
    // user, while the app store channel shows it just to authors: a user who is no author sees it
    // in the former and not in the latter.
    isOffered: (situation) =>
      situation.switches.isOpenMyRecordEntrance && (!situation.isAppStore || isAuthor(situation)),
    createPage: () => new MyPublish(),
  },
  {
    title: 'meMineMainItemOpenNearKickoff',
    icon: Radio,
    // Stays while an application is pending, not just before it. Once the status is approved, the
    // next entry takes its place, so the two never appear together.
    isOffered: (situation) =>
      isAuthor(situation) &&
      (situation.user.nearKickoffApplyStatus === NearKickoffApplyStatus.notApplied ||
        situation.user.nearKickoffApplyStatus === NearKickoffApplyStatus.applying),
    createPage: () => wholeWebPage('/member/ApplyOnSpot'),
  },
  {
    title: 'meMineMainItemManageNearKickoff',
    icon: Radio,
    // With a status other than approved, notApplied or applying, an author sees neither of the two
    // entrances.
    isOffered: (situation) =>
      isAuthor(situation) && situation.user.nearKickoffApplyStatus === NearKickoffApplyStatus.approved,
    createPage: () => wholeWebPage('/member/OnSpotManage'),
  },
  {
    title: 'meMineMainItemMyGuess',
    icon: Swords,
    isOffered: ({ switches }) => switches.isOpenMyGuessEntrance,
    createPage: () => new MyGuess(),
  },
  {
    title: 'meMineMainItemCheckRecords',
    icon: ReceiptText,
    // The same switch also governs the entrance to the user's articles above, so turning it off
    // hides both.
    isOffered: ({ switches }) => switches.isOpenMyRecordEntrance,
    createPage: () => new PayedRecord(),
  },
  {
    title: 'meMineMainItemMessage',
    icon: MessageSquareText,
    // Read from the user's data, which is why this entry asks for a refresh after the page.
    getCount: (user) => user.msgCount,
    createPage: () => new MessageMain(),
    event: UmengEventType.mineNotification,
    isUserChanged: true,
  },
  {
    title: 'meMineMainItemMyFollowing',
    icon: UserRoundCheck,
    createPage: () => new MyFollow(),
    event: UmengEventType.mineMyFollow,
  },
  { title: 'meMineMainItemSetting', icon: SlidersHorizontal, createPage: () => new PreferenceSetting() },
]
