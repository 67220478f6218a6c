/*
 * Turns the statistics of a match into five page sections, each with a body and a flag that tells
 * whether there is data for it. The flags are worked out here, while the tables get the subjects
 * themselves and not their values. The address of the chart is the exception: it is read here and
 * handed on as a plain text.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { MatchProcessWidget } from '#/match_detail/live/match_process_widget.tsx'
import { useHasRows } from '#/match_detail/live/use_has_rows.ts'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import { footballSectionTexts } from '#/match_detail_football/intl/football_section_texts.ts'
import type { MatchDetailEventBloc } from '#/match_detail_football/live/match_detail_event_bloc.ts'
import { OnlyImportantCheckbox } from '#/match_detail_football/live/only_important_checkbox.tsx'
import { GoalMissView } from '#/match_detail_football/live/statistics/goal_miss_view.tsx'
import { HalfFullView } from '#/match_detail_football/live/statistics/half_full_view.tsx'
import { MatchStatisticView } from '#/match_detail_football/live/statistics/match_statistic_view.tsx'
import { TeamFormView } from '#/match_detail_football/live/statistics/team_form_view.tsx'
import type { FootballEventDataType } from '#/match_detail_football/sections/football_sections.ts'

/**
 * Picking from the record ties the keys to the sport's section names, so a missing or misspelt
 * section doesn't compile.
 */
type Sections = Pick<
  Record<FootballEventDataType, MatchSection>,
  'matchProcess' | 'matchStatistic' | 'technicalStatistic' | 'goalMiss' | 'halfFull'
>

/** The height of the chart's page. It draws the chart in proportion to its width, with a scale below. */
const processHeight = 'calc(100cqw / 3 + 34px)'

/**
 * Some hooks are called inside the object below. Leaving out a section by a condition would change
 * their number between renders, so a section without data is returned too, with hasData false.
 */
export function useStatisticSections({ statistics }: MatchDetailEventBloc): Sections {
  const { techStat, isImportant, teamForm, goalMiss, halfFull } = statistics
  const { maDeFoEventTitleProcess } = useTexts(footballSectionTexts)
  const processUrl = useSubject(statistics.processUrl)
  // The flag of matchStatistic looks at the unfiltered figures. A choice that hides all the rows
  // therefore doesn't turn it to false.
  return {
    matchProcess: {
      hasData: processUrl !== '',
      body: (
        <MatchProcessWidget title={maDeFoEventTitleProcess} address={processUrl} height={processHeight} />
      ),
    },
    matchStatistic: {
      control: <OnlyImportantCheckbox choice={isImportant} />,
      hasData: useHasRows(techStat),
      body: <MatchStatisticView statistics={statistics} />,
    },
    technicalStatistic: { hasData: useHasRows(teamForm), body: <TeamFormView form={teamForm} /> },
    goalMiss: { hasData: useHasRows(goalMiss), body: <GoalMissView goalMiss={goalMiss} /> },
    halfFull: { hasData: useHasRows(halfFull), body: <HalfFullView halfFull={halfFull} /> },
  }
}
