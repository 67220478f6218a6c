import { ChevronRight, Minus, Plus } from 'lucide-react'
import { type Key, useEffect, useEffectEvent, useMemo, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { oddsListTexts } from '#/match_detail/intl/odds_list_texts.ts'
import type { BookmakerOdds } from '#/match_detail/odds/bookmaker_odds.ts'
import type { LetGoalOverUnderOddsModel } from '#/match_detail/odds/let_goal_over_under_odds_model.ts'
import { OddsFigures } from '#/match_detail/odds/odds_figures.tsx'
import {
  latestOf,
  type OddsLook,
  openingOf,
  type Summarize,
  summaryOf,
} from '#/match_detail/odds/odds_look.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './line_odds_table.module.css'

/** A row above the bookmakers: its name, and how it sums up the figures of a column. */
export type OddsSummary = readonly [name: string, summarize: Summarize]

interface Props {
  /** The bookmakers in the order of their rows. A bookmaker without a line has no row. */
  companies: readonly LetGoalOverUnderOddsModel[]
  look: OddsLook
  /** Rows that sum up the main lines. They stand above them. */
  summaries?: readonly OddsSummary[]
  onLineTap: (oddsId: number, company: LetGoalOverUnderOddsModel) => void
  /** The line whose history is open. The table then shows only the names and leaves the place of the odds to it. */
  openOddsId?: number
  /** Called when the open line is no longer among the rows, for example after a tap on "−". */
  onOpenLineGone?: () => void
}

interface Row {
  readonly key: Key
  readonly name: string
  readonly odds: BookmakerOdds
  /** The line that a tap opens. Undefined for rows without a history. */
  readonly line?: { readonly oddsId: number; readonly company: LetGoalOverUnderOddsModel }
  /** Whether the bookmaker's further lines are shown. Undefined for a bookmaker without further lines. */
  readonly isExpanded?: boolean
}

const rowHeight = 30

/** The first and the present odds of each bookmaker. The main line is always shown, the others on demand. */
export function LineOddsTable(props: Props) {
  const { companies, look, summaries = [], onLineTap, openOddsId, onOpenLineGone } = props
  const texts = useTexts(oddsListTexts)
  /** The ids of the main lines whose further lines are shown. */
  const [expanded, setExpanded] = useState<readonly number[]>([])
  const rows = useMemo(
    () => companies.flatMap((company) => rowsOf(company, expanded, texts.maDeOddsPankou)),
    [companies, expanded, texts],
  )
  const isGone = openOddsId !== undefined && !rows.some(({ line }) => line?.oddsId === openOddsId)
  const tellGone = useEffectEvent(() => onOpenLineGone?.())
  useEffect(() => {
    if (isGone) tellGone()
  }, [isGone])
  const mainLines = companies.flatMap(({ details }) => details.slice(0, 1))
  const summaryRows = summaries.map(([name, summarize]): Row => {
    return { key: name, name, odds: summaryOf(mainLines, look, summarize) }
  })
  const columns = useMemo((): readonly Column<Row>[] => {
    const names: Column<Row> = {
      width: 80,
      title: texts.maDeOddsSubTitleCompany,
      cell: ({ name, line, isExpanded }) => (
        <span
          className={styles.line}
          data-open={openOddsId === undefined ? undefined : line?.oddsId === openOddsId}
        >
          {isExpanded === undefined ? (
            <span className={styles.more} />
          ) : (
            <button
              type="button"
              className={styles.more}
              aria-label={name}
              aria-expanded={isExpanded}
              onClick={(event) => {
                event.stopPropagation()
                setExpanded((ids) => toggled(ids, line!.oddsId))
              }}
            >
              {isExpanded ? <Minus size={14} /> : <Plus size={14} />}
            </button>
          )}
          {line ? (
            // The button has no handler of its own: the tap reaches the row, which opens the history.
            <button type="button" className={styles.name} aria-pressed={line.oddsId === openOddsId}>
              {fitted(name)}
              {line.oddsId === openOddsId && <ChevronRight size={12} />}
            </button>
          ) : (
            <span className={styles.name}>{fitted(name)}</span>
          )}
        </span>
      ),
    }
    if (openOddsId !== undefined) return [names]
    return [
      names,
      {
        title: texts.maDeOddsSubTitleFirst,
        cell: ({ odds }) => <OddsFigures look={look} odds={openingOf(odds)} />,
      },
      {
        title: texts.maDeOddsSubTitleLive,
        cell: ({ odds }) => <OddsFigures look={look} odds={latestOf(odds)} before={openingOf(odds)} />,
      },
    ]
  }, [texts, look, openOddsId])
  return (
    <DataTable
      className={styles.table}
      columns={columns}
      rows={[...summaryRows, ...rows]}
      rowKey={({ key }) => key}
      rowHeight={rowHeight}
      onRowTap={({ line }) => line && onLineTap(line.oddsId, line.company)}
      isRuled
    />
  )
}

const toggled = (ids: readonly number[], id: number) =>
  ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]

function rowsOf(
  company: LetGoalOverUnderOddsModel,
  expanded: readonly number[],
  lineTitle: string,
): readonly Row[] {
  const [main, ...others] = company.details
  if (!main) return []
  const isExpanded = expanded.includes(main.oddsId)
  const rowOf = (odds: (typeof others)[number], name: string): Row => ({
    key: odds.oddsId,
    name,
    odds,
    line: { oddsId: odds.oddsId, company },
  })
  return [
    { ...rowOf(main, company.companyName), isExpanded: others.length > 0 ? isExpanded : undefined },
    ...(isExpanded ? others.map((odds) => rowOf(odds, `${lineTitle}${odds.num}`)) : []),
  ]
}
