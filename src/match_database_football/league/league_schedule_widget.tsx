/*
 * Shows the matches of one round below a bar with the stages and rounds. Both parts work on the
 * same bloc: the bar changes its choices, and the table shows the content it has loaded. The bar
 * subscribes to the offers itself, so it can follow them apart from the table.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ChoiceBar } from '#/match_database/league/choice_bar.tsx'
import { DropDownButton } from '#/match_database/league/drop_down_button.tsx'
import type { LeagueTabProps } from '#/match_database/league/league_page_sport.ts'
import { TablePage, TableRows } from '#/match_database/league/table_page.tsx'
import { footballLeagueTexts } from '#/match_database_football/intl/football_league_texts.ts'
import { LeagueScheduleBloc } from '#/match_database_football/league/league_schedule_bloc.ts'
import { useScheduleTable } from '#/match_database_football/league/use_schedule_table.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'

/** The tab with the matches of a league, round by round. */
export function LeagueScheduleWidget(props: LeagueTabProps) {
  const bloc = useBloc((it) => new LeagueScheduleBloc(it, props))
  const table = useScheduleTable()
  // The match count is undefined until content has loaded, so only a reply without matches counts
  // as empty.
  return (
    <TablePage bar={<RoundBar bloc={bloc} />} columns={table.columns}>
      <ContentView bloc={bloc} isFixed isRenewed isEmpty={useSubject(bloc.content)?.matches.length === 0}>
        {({ matches }) => <TableRows {...table} rows={matches} />}
      </ContentView>
    </TablePage>
  )
}

function RoundBar({ bloc }: { bloc: LeagueScheduleBloc }) {
  const texts = useTexts(footballLeagueTexts)
  const rounds = useSubject(bloc.round.offer)
  // Undefined if no round is selected, as in a season without rounds; both buttons are then left
  // out.
  const round = rounds.selected?.number
  // The rounds run from 1 without gaps, so the number of options is also the last round. With 38
  // rounds, round 1 has no button for the previous one and round 38 none for the next.
  return (
    <ChoiceBar
      start={
        round !== undefined &&
        round > 1 && (
          <button type="button" onClick={() => bloc.moveRound(-1)}>
            {texts.maDaFoLeagueSchedulePreviousRound}
          </button>
        )
      }
      end={
        round !== undefined &&
        round < rounds.options.length && (
          <button type="button" onClick={() => bloc.moveRound(1)}>
            {texts.maDaFoLeagueScheduleNextRound}
          </button>
        )
      }
    >
      <DropDownButton
        {...useSubject(bloc.subLeague.offer)}
        titleOf={({ name }) => name}
        onChosen={bloc.subLeague.choose}
      />
      <DropDownButton
        {...rounds}
        titleOf={({ number }) => texts.maDaFoLeagueScheduleRound(number)}
        onChosen={bloc.round.choose}
        isMarked={({ isPresent }) => isPresent}
      />
    </ChoiceBar>
  )
}
