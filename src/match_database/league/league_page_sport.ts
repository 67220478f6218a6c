import type { ComponentType } from 'react'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import type { UmengEventType } from '#/core/type/umeng_event_type.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import type { SportDatabase } from '#/match_database/sport_database.ts'
import type { LeagueType } from '#/match_database/type/league_type.ts'

export interface LeagueTabProps {
  leagueId: number
  /** The season in the page's title. Tabs are only built when there is one. */
  season: SeededSubject<string | undefined>
}

export interface LeagueTab {
  readonly key: string
  title(): string
  /** Whether the switches allow the tab. Without this, the tab is always offered. */
  isOffered?(control: OpenControlModel): boolean
  /** Once the tab was shown, it stays mounted and keeps its choices. It may scroll parts of itself. */
  readonly View: ComponentType<LeagueTabProps>
}

/** What each sport adds to the shared page of a league or cup. */
export interface LeaguePageSport {
  readonly database: SportDatabase
  /** The tabs of a league, in their order. */
  readonly tabs: readonly LeagueTab[]
  /** The content of a cup, which has no tabs. */
  readonly Cup: ComponentType<LeagueTabProps>
  /** The events that are reported to the analytics when a league or cup is opened. */
  readonly openedEvents?: Readonly<Record<LeagueType, UmengEventType>>
}
