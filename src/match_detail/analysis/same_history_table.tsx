/*
 * Lists a team's earlier matches in a table whose columns the caller picks by name. toRow turns
 * each message into a VsDataModel and wraps its handicap and total results in arrays of one.
 * columnsOf describes every possible column for the team and the line, and the component takes
 * those asked for, in the order given. The line and result cells read the first entry of an array
 * without a check, so they depend on rows made by toRow.
 */
import { format } from 'date-fns'
import { useMemo } from 'react'
import { doubleText } from '#/core/text/number_text.ts'
import type { AnalysisTeam } from '#/match_detail/analysis/analysis_team.ts'
import { NameCell, PlayedTeamName } from '#/match_detail/analysis/name_cell.tsx'
import {
  type PanKouResultMessage,
  toPanKouResultModel,
} from '#/match_detail/analysis/pan_kou_result_model.ts'
import { TeamTable } from '#/match_detail/analysis/team_table.tsx'
import { toVsDataModel, type VsDataMessage, type VsDataModel } from '#/match_detail/analysis/vs_data_model.ts'
import { MatchDetailHelper } from '#/match_detail/helper/match_detail_helper.ts'
import { convertOnce } from '#/match_detail/live/keep_same.ts'
import { MatchStateKind } from '#/match_detail/type/match_state_kind.ts'
import type { Column } from '#/ui/view_kit/list/data_table.tsx'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'

/** The fields that the messages of both sports share. */
export interface TheSameMatch extends VsDataMessage {
  /**
   * If it is missing, toPanKouResultModel fills in a line of 0 with an empty result.
   */
  readonly letgoal?: PanKouResultMessage
  readonly ou?: PanKouResultMessage
}

/** The handicap, or the line on the total of goals or points. */
type Line = 'letgoal' | 'ou'
type ColumnName = 'date' | 'league' | 'home' | 'score' | 'away' | 'lead' | 'line' | 'result'

interface Props {
  team: AnalysisTeam
  matches: readonly TheSameMatch[]
  /** The line that these matches share with this page's match. */
  line: Line
  /** Pass the same array each time, or all rows are drawn again. */
  columns: readonly ColumnName[]
  /** The titles of the columns, joined by commas. */
  titles: string
}

/** A team's earlier matches that had the same line as this page's match. */
export function SameHistoryTable({ team: { id, name }, matches, line, columns, titles }: Props) {
  const shown = useMemo(() => {
    // All columns are described first and then picked by name, so `titles` has to follow the order
    // of `columns`, not that of the record.
    const all = columnsOf(id, line)
    return withTitles(
      titles,
      columns.map((column) => all[column]),
    )
  }, [id, line, columns, titles])
  return <TeamTable name={name} columns={shown} rows={matches.map(toRow)} />
}

/**
 * toVsDataModel gets no results here and returns empty arrays for both lines. The two fields must
 * stay after the spread to replace them.
 */
const toRow = convertOnce(
  (match: TheSameMatch): VsDataModel => ({
    ...toVsDataModel(match),
    letgoal: [toPanKouResultModel(match.letgoal)],
    ou: [toPanKouResultModel(match.ou)],
  }),
)

function columnsOf(ownId: number, line: Line): Readonly<Record<ColumnName, Column<VsDataModel>>> {
  const scores = ({ homeTeam, awayTeam }: VsDataModel) =>
    [homeTeam.scores[MatchStateKind.full], awayTeam.scores[MatchStateKind.full]] as const
  // The other side is needed too, because the colour of a name comes from comparing both scores.
  const name = (side: 'homeTeam' | 'awayTeam', other: 'homeTeam' | 'awayTeam'): Column<VsDataModel> => ({
    share: 5,
    cell: (match) => <PlayedTeamName team={match[side]} other={match[other]} ownId={ownId} />,
  })
  return {
    date: { width: 60, cell: ({ matchTime }) => format(matchTime, 'yy-MM-dd') },
    league: { share: 4, cell: ({ leagueName }) => <NameCell>{leagueName}</NameCell> },
    home: name('homeTeam', 'awayTeam'),
    score: { width: 52, cell: (match) => scores(match).join('-') },
    away: name('awayTeam', 'homeTeam'),
    lead: {
      width: 28,
      // The lead is home minus away, whichever side the team was on: a score of 1-3 gives -2.
      cell: (match) => {
        const [home, away] = scores(match)
        return `${home - away}`
      },
    },
    line: { width: 38, cell: (match) => doubleText(match[line][0]!.panKou) },
    result: {
      width: 28,
      cell: (match) => {
        // The entry is there even if the message had no result, since toRow always puts one in.
        const { result } = match[line][0]!
        return (
          <span style={{ color: MatchDetailHelper.getResultColor(result) }}>
            {line === 'letgoal' ? MatchDetailHelper.getResult(result) : result}
          </span>
        )
      },
    },
  }
}
