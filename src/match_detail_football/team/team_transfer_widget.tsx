/*
 * Shows a season's transfers in a table that can be narrowed to one direction. The outer widget
 * creates the bloc, and once it has data, the inner one holds the chosen filter and picks the rows
 * from the loaded list. Changing the filter therefore sends no request.
 */
import { format } from 'date-fns'
import { type ReactNode, useMemo, useState } from 'react'
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { NameCell } from '#/match_detail/analysis/name_cell.tsx'
import type { TeamTabProps } from '#/match_detail/team/team_page.tsx'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { footballTeamTexts } from '#/match_detail_football/intl/football_team_texts.ts'
import { FootballTeamRemote } from '#/match_detail_football/service/football_team_remote.ts'
import type { FootballTeamModel } from '#/match_detail_football/team/football_team_model.ts'
import { TeamTransferBloc, type TeamTransferModel } from '#/match_detail_football/team/team_transfer_bloc.ts'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './team_transfer_widget.module.css'

/** The players who came to a team this season, and those who left. */
export function TeamTransferWidget({ teamId, team }: TeamTabProps<FootballTeamModel>) {
  // The season comes from the homepage model, so this tab needs the team to be loaded first.
  const bloc = useBloc(
    (it) =>
      new TeamTransferBloc(
        it,
        new FootballTeamRemote(HttpService.createHttpClient(it)),
        teamId,
        team.info.season,
      ),
  )
  return (
    <ContentView bloc={bloc} isFixed>
      {(transfers) => <Transfers transfers={transfers} />}
    </ContentView>
  )
}

/**
 * Apart from "all", these are the values of TeamTransferType, so a filter can be compared with a
 * transfer's type directly. The list also supplies the segments of the control.
 */
const filters = ['all', 'enter', 'out'] as const

function Transfers({ transfers }: { transfers: readonly TeamTransferModel[] }) {
  const texts = useTexts(footballTeamTexts)
  const titles = {
    all: texts.maDeFoTeamTransferTypeOfAll,
    enter: texts.maDeFoTeamTransferTypeOfIn,
    out: texts.maDeFoTeamTransferTypeOfOut,
  }
  const [filter, setFilter] = useState<(typeof filters)[number]>('all')
  // The two directions need not add up to the whole list. With one player who left and one without
  // a direction, "all" gives two rows, "out" one and "enter" none.
  const shown = filter === 'all' ? transfers : transfers.filter(({ type }) => type === filter)
  // The columns depend on the texts alone, so a change of filter keeps the same array and a change
  // of texts rebuilds it.
  const columns = useMemo(
    () =>
      withTitles<TeamTransferModel>(texts.maDeFoTeamTransferSubtitles, [
        {
          share: 7,
          // An age of 0 means unknown and becomes an empty string, which the filter removes along
          // with other empty parts. 24, FW and no country give 24/FW, without a trailing slash.
          cell: ({ playerName, age, position, country }) => (
            <Named name={playerName}>{[age || '', position, country].filter(Boolean).join('/')}</Named>
          ),
        },
        {
          share: 2,
          // Without a direction the cell stays blank.
          cell: ({ type }) =>
            type && { enter: texts.maDeFoTeamTransferTypeOfIn, out: texts.maDeFoTeamTransferTypeOfOut }[type],
        },
        {
          share: 7,
          // date-fns formats in local time, so the day shown depends on the user's time zone.
          cell: ({ tranTeamName, transferTime }) => (
            <Named name={tranTeamName}>{transferTime ? format(transferTime, 'yyyy-MM-dd') : '-'}</Named>
          ),
        },
        { share: 4, cell: ({ tranKindName }) => tranKindName },
      ]),
    [texts],
  )
  // The model has no id for a transfer, so the index is the key, and after filtering the same key
  // can belong to another transfer. With no rows, the table keeps its titles and the note comes
  // below them.
  return (
    <>
      <div className={styles.filter}>
        <SegmentedControl
          segments={filters}
          value={filter}
          onChanged={setFilter}
          titleBuilder={(filter) => titles[filter]}
        />
      </div>
      <SectionHeader look="band">{texts.maDeFoTeamHomePageTitleOfTransfer}</SectionHeader>
      <DataTable columns={columns} rows={shown} rowKey={(_, index) => index} rowHeight={48} />
      {shown.length === 0 && <NoData />}
    </>
  )
}

/** The name of a player or a team, with further facts beside it. */
const Named = ({ name, children }: { name: string; children: ReactNode }) => (
  <span className={styles.named}>
    <NameCell>{name}</NameCell>
    <span className={styles.note}>{children}</span>
  </span>
)
