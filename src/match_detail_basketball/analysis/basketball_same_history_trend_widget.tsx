/*
 * Shows two tables, one per team, of earlier matches that had the same line as this one. The
 * switch and the widget share one Choice, which decides three things together: the list of
 * matches, the field that the line is read from, and the title that is left out. These must change
 * together, or a table would show lines under the wrong title.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { AnalysisTeam } from '#/match_detail/analysis/analysis_team.ts'
import { FilterSwitch } from '#/match_detail/analysis/filter_controls.tsx'
import { SameHistoryTable } from '#/match_detail/analysis/same_history_table.tsx'
import type { Choice } from '#/match_detail/kept_choice.ts'
import { BasketballSameHistoryTrendType } from '#/match_detail_basketball/analysis/basketball_display_types.ts'
import { basketballAnalysisTexts } from '#/match_detail_basketball/intl/basketball_analysis_texts.ts'
import { basketballSectionTexts } from '#/match_detail_basketball/intl/basketball_section_texts.ts'
import type { VqTheSamePanKou } from '#/match_detail_basketball/protos/analysis_pb.ts'

const { letGoal, total } = BasketballSameHistoryTrendType

type TypeChoice = Choice<BasketballSameHistoryTrendType>

export function SameHistoryTypeSwitch({ type }: { type: TypeChoice }) {
  const texts = useTexts(basketballAnalysisTexts)
  return (
    <FilterSwitch
      label={useTexts(basketballSectionTexts).maDeBaAnalysisSameHistoryTrendTitle}
      choices={[
        [letGoal, texts.maDeBaAnalysisSameHistoryTrendLetGoal],
        [total, texts.maDeBaAnalysisSameHistoryTrendTotal],
      ]}
      choice={type}
    />
  )
}

/**
 * One match of either kind for either team is enough, so the section stays when the chosen kind is
 * empty. A team that comes with only its name doesn't count.
 */
export const hasSameHistory = ({ homeMatches, awayMatches }: VqTheSamePanKou): boolean =>
  [homeMatches, awayMatches].some((it) => it?.letgoalMatches.length || it?.ouMatches.length)

/**
 * Eight columns for nine titles in the text: the line column serves both kinds, whose titles stand
 * at index 6 for the handicap and 7 for the total. Choosing the handicap removes index 7, choosing
 * the total removes index 6.
 */
const columns = ['league', 'date', 'home', 'score', 'away', 'lead', 'line', 'result'] as const

interface Props {
  matches: VqTheSamePanKou
  type: TypeChoice
  home: AnalysisTeam
  away: AnalysisTeam
}

/** How both teams' earlier matches with the same line ended. The line is the handicap or the total of points. */
export function BasketballSameHistoryTrendWidget({ matches, type, home, away }: Props) {
  const { maDeBaAnalysisSameHistoryTrendSubTitles } = useTexts(basketballAnalysisTexts)
  const isLetGoal = useSubject(type.chosen) === letGoal
  /** The text has titles for both kinds of lines. The title of the other kind is removed. */
  const titles = maDeBaAnalysisSameHistoryTrendSubTitles.split(',').toSpliced(isLetGoal ? 7 : 6, 1)
  // The home team comes first. The result is an array, so each table needs its key.
  return [home, away].map((team) => {
    // The side forms the field's name, homeMatches or awayMatches, so the values of side have to
    // match the message. The field is undefined if the reply lacks that team.
    const own = matches[`${team.side}Matches`]
    return (
      <SameHistoryTable
        key={team.side}
        team={{ ...team, name: own?.teamName || team.name }}
        matches={own?.[isLetGoal ? 'letgoalMatches' : 'ouMatches'] ?? []}
        line={isLetGoal ? 'letgoal' : 'ou'}
        columns={columns}
        titles={titles.join()}
      />
    )
  })
}
