/*
 * Shows a team's matches under a bar with a year menu, a home and away filter and a half-time box.
 * `TeamScheduleWidget` holds these choices, and `Season` owns the bloc and draws its rows. A new
 * year replaces the `Season` and so starts new pages, while the filter and the box work on the
 * loaded rows without a request. The years come up from the bloc through `onYears`, since the menu
 * outlives each `Season`.
 */
import { ArrowDown } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { teamTexts } from '#/match_detail/intl/team_texts.ts'
import type { TeamHomepageScheduleModel } from '#/match_detail/team/team_homepage_schedule_model.ts'
import { TeamScheduleRow } from '#/match_detail/team/team_schedule_row.tsx'
import type { TeamScheduleSport } from '#/match_detail/team/team_schedule_sport.ts'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { DropdownMenuOutlineButton } from '#/ui/view_kit/popup/dropdown_menu_outline_button.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './team_schedule_widget.module.css'

type Filter = 'all' | 'home' | 'away'

/**
 * The sides are told by team id, so the names, which may be translated, don't matter.
 */
const isAt = {
  all: () => true,
  home: ({ homeTeamId }: TeamHomepageScheduleModel, teamId: number) => homeTeamId === teamId,
  away: ({ guestTeamId }: TeamHomepageScheduleModel, teamId: number) => guestTeamId === teamId,
}

/** When the match is played. A match without a date is still to come, so it counts as the latest. */
const timeOf = ({ matchTime }: TeamHomepageScheduleModel) => matchTime?.getTime() ?? Number.MAX_SAFE_INTEGER

/**
 * Zero is the menu's value for no particular year. It is falsy, so `year || undefined` gives the
 * bloc no year, and 2023 passes unchanged.
 */
const allYears = 0

interface Props {
  sport: TeamScheduleSport
  teamId: number
}

/** The past and coming matches of a team. A tap opens a match. */
export function TeamScheduleWidget({ sport, teamId }: Props) {
  const texts = useTexts(teamTexts)
  const [year, setYear] = useState(allYears)
  // These are kept here and not in `Season`, which is replaced with each choice. Otherwise the
  // menu would lose its years until the new answer came.
  const [years, setYears] = useState<readonly number[]>([])
  const [filter, setFilter] = useState<Filter>('all')
  const [isHalf, setIsHalf] = useState(false)
  const yearText = (year: number) => (year === allYears ? texts.maDeTeamHomepageScheduleTypeAll : `${year}`)
  // The key makes React build a new `Season` when the year changes. Without it, the old one would
  // stay with the state of the year before.
  return (
    <Season
      key={year}
      sport={sport}
      teamId={teamId}
      year={year || undefined}
      filter={filter}
      isHalf={isHalf}
      onYears={setYears}
      top={
        <>
          <div className={styles.bar}>
            {/* It has its room before the years come. Otherwise they would push the filter aside. */}
            <div className={styles.years} data-empty={years.length === 0 || undefined}>
              <DropdownMenuOutlineButton
                text={yearText(year)}
                items={[allYears, ...years]}
                value={year}
                itemTextBuilder={yearText}
                onChanged={(next) => next !== undefined && setYear(next)}
                dropdownOffset={12}
              />
            </div>
            <SectionSwitch<Filter>
              label={texts.maDeTeamHomePageMenuOfSchedule}
              choices={[
                ['all', texts.maDeTeamHomepageScheduleTypeAll],
                ['home', texts.maDeTeamHomepageScheduleTypeHome],
                ['away', texts.maDeTeamHomepageScheduleTypeAway],
              ]}
              value={filter}
              onChanged={setFilter}
            />
            <TitleCheckbox
              isCompact
              title={texts.maDeTeamHomepageScheduleTypeHalf}
              value={isHalf}
              onChanged={setIsHalf}
            />
          </div>
          <p className={styles.hint}>
            <ArrowDown size={16} />
            {texts.maDePullToLoadMoreHistoryMatch}
            <ArrowDown size={16} />
          </p>
        </>
      }
    />
  )
}

interface SeasonProps extends Props {
  /**
   * Undefined means all years. The 0 of the menu doesn't get this far.
   */
  year: number | undefined
  filter: Filter
  isHalf: boolean
  onYears: (years: readonly number[]) => void
  top: ReactNode
}

/** The matches of one year. Each year has its own pages, so it needs its own bloc. */
function Season({ sport, teamId, year, filter, isHalf, onYears, top }: SeasonProps) {
  const router = useRouter()
  // A failed pull is told in a prompt, and the rows already loaded stay in place.
  const { showMessage } = usePrompt()
  const bloc = useBloc((it) => sport.createBloc(it, teamId, year))
  // The subject of a new bloc starts with an empty list. The check keeps that from clearing the
  // years that an earlier bloc found.
  useListen(bloc.years, (years) => years.length > 0 && onYears(years))
  return (
    <PagingView bloc={bloc} top={top} onPull={() => bloc.reloadMore(showMessage)}>
      {(rows) => {
        // `filter` makes a new array, so `sort` doesn't reorder the rows that the bloc holds.
        // Sorting covers all loaded pages, wherever they were added. Matches without a date go
        // last, and two of them differ by 0, so they keep their order. If the filter leaves
        // nothing, the text for no data appears even though other rows are loaded.
        const shown = rows.filter((row) => isAt[filter](row, teamId)).sort((a, b) => timeOf(a) - timeOf(b))
        return shown.length === 0 ? (
          <NoData />
        ) : (
          <VirtualList items={shown} itemKey={({ id }) => id} estimateHeight={() => 52} keepsPlace>
            {(row) => (
              <TeamScheduleRow
                sport={sport}
                row={row}
                teamId={teamId}
                isHalf={isHalf}
                onTap={() => void router.navigate(sport.matchPage(row.id))}
              />
            )}
          </VirtualList>
        )
      }}
    </PagingView>
  )
}
