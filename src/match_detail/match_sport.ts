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

/** What the page of either sport reads from the sport's own header. */
export interface MatchSummary {
  /** As a floating window keeps it. */
  readonly match: FloatingWindowMatchModel
  /** The complete address of the home team's picture; may be empty. */
  readonly homePicture: string
  readonly hasAnimation: boolean
  /** The servers know of live video. */
  readonly hasVideo: boolean
  /** Goes into the record of who watches. */
  readonly isExternalVideo: boolean
  readonly isNotStarted: boolean
  /** The header changes no more. */
  readonly isSettled: boolean
  /** There is something to see in the live tab, which then opens first. */
  readonly hasPlayed: boolean
}

export interface HeaderRemote<Header> {
  fetchMatchDetailHeader(language: LanguageType, matchId: number): Promise<Result<Header>>
  /** Better pictures of the teams than the header has. They are asked for once and put into every header. */
  fetchPictures?(matchId: number): Promise<Result<(header: Header) => Header>>
}

export interface TabOffer<Header> {
  readonly header: Header
  readonly control: OpenControlModel
  readonly hasChatRooms: boolean
  /** There is a briefing on the match. */
  readonly hasCat: boolean
}

export interface MatchTab<Header> {
  /** A member of the sport's enumeration of tabs. It is stored, and stands in addresses. */
  readonly type: number
  /** Of those that the page itself deals with. */
  readonly role?: 'chat' | 'live' | 'analysis' | 'cat'
  title(): string
  /** The predictions stand in this tab: whoever asks for them by their own type gets it. */
  readonly guessType?: number
  /** Always, where this is absent. */
  isOffered?(offer: TabOffer<Header>): boolean
  /** It keeps every drag to itself and fills what the unfolded header leaves. */
  readonly isFilling?: boolean
  /** Usually a `lazyScreen`. It finds the match by `useMatchPage`, stays built, and brings a scroller of its own. */
  readonly View: ComponentType
  /** The service that keeps which sections the user wants to see there. */
  readonly personalization?: string
  /** What the analytics hears when the tab opens. */
  readonly openedEvent?: UmengEventType
}

/** What one sport brings to the match page that both share. Its area makes one such object. */
export interface MatchSport<Header = unknown> {
  readonly matches: SportMatches<SportSchedule, StoredMatch>
  readonly remote: ServiceKey<HeaderRemote<Header>>
  /** Between two requests for the header. */
  readonly headerPauseMs: number
  summary(header: Header, matchId: number): MatchSummary

  /** In the order of the tab bar. */
  readonly tabs: readonly MatchTab<Header>[]
  /** The page of a match, by which its floating window is known. */
  route(matchId: number): RouterPage

  /** The address of the page that draws the match. */
  animationUrl(header: Header, matchId: number, is3D: boolean): string

  /** Paints the bar and the header below it. It has to be dark. */
  readonly headerClass: string
  /** The unfolded header below the page's bar. */
  Scoreboard(props: { header: Header }): ReactNode
  /** The page's bar: the league over the unfolded header, the score while it is folded. */
  LeagueTitle(props: { header: Header }): ReactNode
  FoldedScore(props: { header: Header }): ReactNode
  /** On the buttons that open them. */
  mediaTitles(): { readonly animation: string; readonly video: string }
  /** What can be told to others about the match, where that is offered. */
  shared?(header: Header, matchId: number): { readonly title: string; readonly url: string }
}
