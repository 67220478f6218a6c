import { createContext, useContext } from 'react'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import type { IMatchDetailHeaderBloc } from '#/match_detail/header/i_match_detail_header_bloc.ts'
import type { MatchHeaderFeed } from '#/match_detail/header/match_header_feed.ts'
import type { MatchSummary } from '#/match_detail/match_sport.ts'
import type { MatchInformationTabType } from '#/pages/type/match_information_tab_type.ts'
import type { OddsType } from '#/pages/type/odds_type.ts'

/** What a tab can ask of its match page. */
export interface MatchPage<Header> {
  readonly sportsType: SportsType
  readonly matchId: number
  /** The latest header. Only the live tab may open before there is one. */
  readonly header: ValueSubject<Header>
  /** Brings the headers, or tells why none comes. */
  readonly feed: MatchHeaderFeed<Header>
  readonly summary: ValueSubject<MatchSummary>
  /** The kind of texts about the match that the page was opened for. */
  readonly informationTab?: MatchInformationTabType
  /** The kind of odds that the page was opened for. */
  readonly defaultOddsType?: OddsType
  /** The state that the chat and the video share. */
  readonly bloc: IMatchDetailHeaderBloc
}

export const MatchPageContext = createContext<MatchPage<unknown> | undefined>(undefined)

export function useMatchPage<Header>(): MatchPage<Header> {
  const page = useContext(MatchPageContext)
  if (!page) throw new Error('This view belongs on a match page')
  return page as MatchPage<Header>
}
