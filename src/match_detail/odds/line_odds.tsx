import { type ReactNode, useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { oddsListTexts } from '#/match_detail/intl/odds_list_texts.ts'
import { HistoryPanel } from '#/match_detail/odds/history_panel.tsx'
import type { LetGoalOverUnderOddsModel } from '#/match_detail/odds/let_goal_over_under_odds_model.ts'
import type { LineOddsBloc } from '#/match_detail/odds/line_odds_bloc.ts'
import { LineOddsTable, type OddsSummary } from '#/match_detail/odds/line_odds_table.tsx'
import { OddsContent } from '#/match_detail/odds/odds_content.tsx'
import type { OddsLook } from '#/match_detail/odds/odds_look.ts'
import styles from './line_odds.module.css'

interface Props<F, C> {
  bloc: LineOddsBloc<F, C>
  look: OddsLook
  summaries?: readonly OddsSummary[]
  /** Selects and orders the bookmakers as the user wants them. Pass a new function when that changes. */
  arrange?: (companies: readonly LetGoalOverUnderOddsModel[]) => readonly LetGoalOverUnderOddsModel[]
  /** Draws the history of a line, usually as an `OddsChangeTable`. */
  children: (changes: readonly C[]) => ReactNode
}

/** The lines of all bookmakers. A tap on a line shows its history in place of the odds. */
export function LineOdds<F, C>({ bloc, look, summaries, arrange, children }: Props<F, C>) {
  const texts = useTexts(oddsListTexts)
  const filter = useSubject(bloc.companies.chosen)
  const oddsId = useSubject(bloc.history.chosen)
  const loaded = useSubject(bloc.companies.content)
  const changes = useSubject(bloc.history.content)
  const companies = useMemo(() => (loaded && arrange?.(loaded)) ?? loaded ?? [], [loaded, arrange])
  const isEmpty = !companies.some(({ details }) => details.length > 0)
  const lineName = oddsId === undefined ? undefined : nameOf(oddsId, companies, texts.maDeOddsPankou)
  return (
    <OddsContent key={String(filter)} bloc={bloc.companies} isEmpty={isEmpty}>
      {() => (
        <div className={styles.lines} data-open={lineName !== undefined}>
          <LineOddsTable
            companies={companies}
            look={look}
            summaries={summaries}
            onLineTap={bloc.setCurrentSelectOddsId}
            openOddsId={oddsId}
            onOpenLineGone={bloc.closeHistory}
          />
          {lineName !== undefined && (
            <HistoryPanel
              title={`${lineName} ${texts.maDeOddsSubTitleOddsChange}`}
              onClose={bloc.closeHistory}
            >
              <OddsContent key={oddsId} bloc={bloc.history} isEmpty={!changes?.length}>
                {children}
              </OddsContent>
            </HistoryPanel>
          )}
        </div>
      )}
    </OddsContent>
  )
}

/** The bookmaker of a line, with the line's own name if it isn't the main one. */
function nameOf(oddsId: number, companies: readonly LetGoalOverUnderOddsModel[], lineTitle: string) {
  for (const { companyName, details } of companies) {
    const place = details.findIndex((line) => line.oddsId === oddsId)
    if (place >= 0) return place === 0 ? companyName : `${companyName}${lineTitle}${details[place]!.num}`
  }
  return undefined
}
