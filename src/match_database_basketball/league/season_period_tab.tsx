/*
 * Frames a tab whose content belongs to one period of the season. The bloc supplies both halves:
 * `seasonPeriod.offer` fills the drop-down button in the bar, and `content` decides whether the
 * area below counts as empty. A choice goes back to the bloc through `choose`, and the new content
 * comes in by the same subscription. What the rows look like is left to the caller's `children`.
 */
import type { ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ChoiceBar } from '#/match_database/league/choice_bar.tsx'
import { DropDownButton } from '#/match_database/league/drop_down_button.tsx'
import { basketballLeagueTexts } from '#/match_database_basketball/intl/basketball_league_texts.ts'
import {
  type LeagueSeasonPeriodModel,
  LeagueSeasonPeriodType,
} from '#/match_database_basketball/league/season_period.ts'
import type { SeasonPeriodBloc } from '#/match_database_basketball/league/season_period_bloc.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './season_period_tab.module.css'

/**
 * The values are keys of the league texts. `as const` keeps them as literal types, without which
 * they couldn't index `texts`. A new period type needs an entry here too.
 */
const periodNames = {
  [LeagueSeasonPeriodType.regular]: 'maDaBaLeagueSeasonPeriodTypeRegular',
  [LeagueSeasonPeriodType.playoff]: 'maDaBaLeagueSeasonPeriodTypePlayoff',
  [LeagueSeasonPeriodType.pre]: 'maDaBaLeagueSeasonPeriodTypePre',
} as const

interface Props<T extends { readonly seasonPeriodList: readonly LeagueSeasonPeriodModel[] }> {
  bloc: SeasonPeriodBloc<T>
  /** Stands at the end of the bar. The bar is hidden while there are no periods to choose from. */
  barEnd?: ReactNode
  /**
   * Called only once there is content. Before that `isEmpty` is undefined, so a tab that is still
   * loading isn't reported as empty.
   */
  hasRows: (content: T) => boolean
  children: (content: T) => ReactNode
}

/** A tab that shows one period of the season at a time. The bar above lets the user choose the period. */
export function SeasonPeriodTab<T extends { readonly seasonPeriodList: readonly LeagueSeasonPeriodModel[] }>({
  bloc,
  barEnd,
  hasRows,
  children,
}: Props<T>) {
  const texts = useTexts(basketballLeagueTexts)
  const periods = useSubject(bloc.seasonPeriod.offer)
  const content = useSubject(bloc.content)
  return (
    <div className={styles.tab}>
      <ChoiceBar
        start={
          <DropDownButton
            {...periods}
            titleOf={({ type }) => texts[periodNames[type]]}
            onChosen={bloc.seasonPeriod.choose}
          />
        }
        end={periods.selected && barEnd}
      />
      <div className={styles.rows}>
        <ContentView bloc={bloc} isFixed isRenewed isEmpty={content && !hasRows(content)}>
          {children}
        </ContentView>
      </div>
    </div>
  )
}
