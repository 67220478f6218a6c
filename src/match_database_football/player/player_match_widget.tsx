/*
 * Shows a player's matches in a table that can be narrowed to one league. `PlayerMatchWidget`
 * loads the data through a bloc, and `Matches` keeps the chosen league and filters the loaded
 * rows, so a change of league needs no new request.
 */
import { format } from 'date-fns'
import { useMemo, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { footballPlayerTexts } from '#/match_database_football/intl/football_player_texts.ts'
import { LeagueChips } from '#/match_database_football/player/league_chips.tsx'
import { PlayerBloc } from '#/match_database_football/player/player_bloc.ts'
import {
  getPlayerMatchData,
  type PlayerMatchDataModel,
  type PlayerMatchScheduleModel,
} from '#/match_database_football/player/player_matches.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './player_match_widget.module.css'

/** The tab with the matches that a player took part in. */
export function PlayerMatchWidget({ playerId }: { playerId: number }) {
  const bloc = useBloc((it) => new PlayerBloc(it, playerId, getPlayerMatchData))
  // Before the data is there this is `undefined === 0`, thus false, so a page that is still
  // loading doesn't count as empty. It looks at all matches, not at those of the chosen league.
  const isEmpty = useSubject(bloc.content)?.matches.length === 0
  return (
    <ContentView bloc={bloc} isFixed isEmpty={isEmpty}>
      {(data) => <Matches {...data} />}
    </ContentView>
  )
}

function Matches({ leagues, matches }: PlayerMatchDataModel) {
  /** Undefined for all leagues. */
  const [selected, setSelected] = useState<number>()
  // The test is against undefined and not for truth, so a league with the id 0 would still filter.
  // The order of the matches is kept.
  const shown = selected === undefined ? matches : matches.filter(({ leagueId }) => leagueId === selected)
  return (
    <div className={styles.matches}>
      <LeagueChips leagues={leagues} selected={selected} onChosen={setSelected} />
      {/* The key changes with the league, so that the rows of another league begin at the top. */}
      <div key={selected} className={styles.rows}>
        <DataTable
          columns={useColumns()}
          rows={shown}
          rowKey={({ scheduleId }) => scheduleId}
          rowHeight={48}
          keepsHead
          className={styles.table}
        />
      </div>
    </div>
  )
}

/**
 * For the player's own figures, where 0 shows as "-": 2 gives 2, 0 gives "-". The score of a match
 * doesn't go through here, since 0-0 is a real result.
 */
const countText = (count: number) => (count > 0 ? count : '-')

/**
 * The columns stay the same objects until the texts change, so choosing a league doesn't build
 * them anew.
 */
function useColumns() {
  const texts = useTexts(footballPlayerTexts)
  return useMemo(
    (): readonly Column<PlayerMatchScheduleModel>[] => [
      {
        title: texts.maDaFoPlayerMatchTableHeaderTimeAndLeague,
        width: 80,
        // Two lines in one cell: the date, or "-" without one, and the league, which is empty if
        // the reply doesn't list it.
        cell: ({ matchTime, leagueShortName }) => (
          <span className={styles.when}>
            <span>{matchTime ? format(matchTime, 'yy-MM-dd') : '-'}</span>
            <span>{leagueShortName}</span>
          </span>
        ),
      },
      { cell: ({ homeTeamName }) => <span className={styles.home}>{fitted(homeTeamName, true)}</span> },
      {
        title: texts.maDaFoPlayerMatchTableHeaderVs,
        width: 50,
        // One text, so that 3 and 0 read "3-0" and not as a subtraction.
        cell: ({ homeScore, guestScore }) => (
          <span className={styles.score}>{`${homeScore}-${guestScore}`}</span>
        ),
      },
      { isName: true, cell: ({ guestTeamName }) => guestTeamName },
      {
        title: texts.maDaFoPlayerMatchTableHeaderGoals,
        width: 40,
        cell: ({ goals }) => countText(goals),
      },
      {
        title: texts.maDaFoPlayerMatchTableHeaderPenalties,
        width: 40,
        cell: ({ penalty }) => countText(penalty),
      },
    ],
    [texts],
  )
}
