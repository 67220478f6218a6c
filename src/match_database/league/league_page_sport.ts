import type { ComponentType } from 'react'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import type { UmengEventType } from '#/core/type/umeng_event_type.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import type { SportDatabase } from '#/match_database/sport_database.ts'
import type { LeagueType } from '#/match_database/type/league_type.ts'

export interface LeagueTabProps {
  leagueId: number
  /** The one in the page's title. No tab is built before there is one. */
  season: SeededSubject<string | undefined>
}

export interface LeagueTab {
  readonly key: string
  title(): string
  /** Always, where this is absent. */
  isOffered?(control: OpenControlModel): boolean
  /** Stays built, with its choices, once it was shown. It may bring scrollers of its own. */
  readonly View: ComponentType<LeagueTabProps>
}

/** What one sport brings to the page of a league or cup that both share. */
export interface LeaguePageSport {
  readonly database: SportDatabase
  /** Of a league, in the order of the tab bar. */
  readonly tabs: readonly LeagueTab[]
  /** A cup has no tabs. */
  readonly Cup: ComponentType<LeagueTabProps>
  /** What the analytics hears when one opens. */
  readonly openedEvents?: Readonly<Record<LeagueType, UmengEventType>>
}
