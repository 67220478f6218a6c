import type { ComponentType, ReactNode } from 'react'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { UmengEventType } from '#/core/type/umeng_event_type.ts'
import type { ServiceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import type { SportMatches, SportSchedule } from '#/match/sport_matches.ts'
import type { StoredMatch } from '#/match/store/match_store.ts'
import type { FloatingWindowMatchModel } from '#/ui/view/floating_window/floating_window_model.ts'

/** The facts about a match that the page needs in both sports. Each sport reads them from its own header. */
export interface MatchSummary {
  /** The match in the form that a floating window stores. */
  readonly match: FloatingWindowMatchModel
  /** The whole address of the home team's picture. It may be empty. */
  readonly homePicture: string
  readonly hasAnimation: boolean
  /** Whether the servers offer live video. */
  readonly hasVideo: boolean
  /** Whether the video comes from another provider. It is reported when a user watches. */
  readonly isExternalVideo: boolean
  readonly isNotStarted: boolean
  /** Whether the header won't change any more. */
  readonly isSettled: boolean
  /** Whether the live tab has something to show. It then opens first. */
  readonly hasPlayed: boolean
}

export interface HeaderRemote<Header> {
  fetchMatchDetailHeader(language: LanguageType, matchId: number): Promise<Result<Header>>
  /** Asks for better pictures of the teams than those in the header. They are loaded once and put into every header. */
  fetchPictures?(matchId: number): Promise<Result<(header: Header) => Header>>
}

export interface TabOffer<Header> {
  readonly header: Header
  readonly control: OpenControlModel
  readonly hasChatRooms: boolean
  /** Whether there is a briefing on the match. */
  readonly hasCat: boolean
}

export interface MatchTab<Header> {
  /** A member of the sport's enumeration of tabs. It is stored and appears in addresses, so it must not change. */
  readonly type: number
  /** Set for the tabs that the page treats in a special way. */
  readonly role?: 'chat' | 'live' | 'analysis' | 'cat'
  title(): string
  /** Set for the tab that contains the predictions. A page that is opened with this type opens this tab. */
  readonly guessType?: number
  /** Whether the match has this tab. Without this function, every match has it. */
  isOffered?(offer: TabOffer<Header>): boolean
  /**
   * The tab fills the screen below the unfolded header and handles all drags itself, so that they don't fold the
   * header.
   */
  readonly isFilling?: boolean
  /** Usually a `lazyScreen`. It gets the match from `useMatchPage`. It stays mounted and has its own scroller. */
  readonly View: ComponentType
  /** The name of the service that keeps the user's choice of sections in this tab. */
  readonly personalization?: string
  /** The event for the analytics when the tab opens. */
  readonly openedEvent?: UmengEventType
}

/** What one sport brings to the match page that both sports share. Each sport's area makes one such object. */
export interface MatchSport<Header = unknown> {
  readonly matches: SportMatches<SportSchedule, StoredMatch>
  readonly remote: ServiceKey<HeaderRemote<Header>>
  /** The pause between two requests for the header. */
  readonly headerPauseMs: number
  summary(header: Header, matchId: number): MatchSummary

  /** The tabs in the order of the tab bar. */
  readonly tabs: readonly MatchTab<Header>[]
  /** The page of a match. Its floating window is identified by it. */
  route(matchId: number): RouterPage

  /** The address of the web page that draws the match. */
  animationUrl(header: Header, matchId: number, is3D: boolean): string

  /** The class for the background of the bar and the header. The background must be dark. */
  readonly headerClass: string
  /** The unfolded header below the page's bar. */
  Scoreboard(props: { header: Header }): ReactNode
  /** What the live list knows of a match, for the scoreboard alone. */
  fromListed(schedule: SportSchedule): Header
  /** The content of the page's bar: the league above the unfolded header, the score once the header is folded. */
  LeagueTitle(props: { header: Header }): ReactNode
  FoldedScore(props: { header: Header }): ReactNode
  /** The titles on the buttons for the animation and the video. */
  mediaTitles(): { readonly animation: string; readonly video: string }
  /** The title and the address for sharing the match. A sport without this function can't share its matches. */
  shared?(header: Header, matchId: number): { readonly title: string; readonly url: string }
}
