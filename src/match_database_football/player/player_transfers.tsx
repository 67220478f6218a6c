/*
 * Lists a player's transfers as a table without column titles: date, former team, arrow, new team,
 * and the fee above the kind of transfer. The rows come in the order given, newest first. Both
 * team cells pass their team's id to the function from `useOpenTeam`.
 */
import { format } from 'date-fns'
import { ArrowRight } from 'lucide-react'
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { DoubleExt } from '#/core/text/number_text.ts'
import { useOpenTeam } from '#/match_database/league/use_open_team.ts'
import { footballDatabase } from '#/match_database_football/football_database.ts'
import { footballPlayerTexts } from '#/match_database_football/intl/football_player_texts.ts'
import type { PlayerTransferInfoModel } from '#/match_database_football/player/player_info.ts'
import { PlayerInfoSectionWidget } from '#/match_database_football/player/player_info_section_widget.tsx'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './player_transfers.module.css'

/** The transfers of a player, each with the former and the new team. A tap on a team opens it. */
export function PlayerTransfers({ transfers }: { transfers: readonly PlayerTransferInfoModel[] }) {
  const openTeam = useOpenTeam(footballDatabase)
  const texts = useTexts(footballPlayerTexts)
  // Kept until `openTeam` or the texts change, so that the table doesn't get new columns on each
  // drawing. Both must stay in the list of dependencies, or old texts would remain.
  const columns = useMemo(
    (): readonly Column<PlayerTransferInfoModel>[] => [
      { width: 70, cell: ({ transferTime }) => (transferTime ? format(transferTime, 'yyyyMMdd') : '-') },
      {
        cell: ({ outTeamName }) => <span className={styles.out}>{fitted(outTeamName, true)}</span>,
        // Opens the team that the player left; the other team cell opens the one he joined.
        onTap: ({ outTeamId }) => openTeam({ teamId: outTeamId }),
      },
      { width: 24, cell: () => <ArrowRight size={16} className={styles.arrow} /> },
      {
        isName: true,
        cell: ({ tranTeamName }) => tranTeamName,
        onTap: ({ tranTeamId }) => openTeam({ teamId: tranTeamId }),
      },
      {
        width: 70,
        // The sum is in units of 10,000 euros and is shown without decimals: 12345.6 gives
        // "12,346". An undefined sum gives "-", and the kind of transfer stands below it in either
        // case.
        cell: ({ money, transferType }) => (
          <span className={styles.fee}>
            <span>
              {money
                ? texts.maDaFoPlayerInfoLabelEuroValue(DoubleExt.formatFromFractionDigits(money, 0))
                : '-'}
            </span>
            <span>{transferType}</span>
          </span>
        ),
      },
    ],
    [openTeam, texts],
  )
  // Transfers have no id of their own, so the index is the key. That works as long as the rows
  // aren't reordered while shown.
  return (
    <PlayerInfoSectionWidget title={texts.maDaFoPlayerInfoSectionTransfer}>
      <DataTable columns={columns} rows={transfers} rowKey={(_, index) => index} rowHeight={44} />
    </PlayerInfoSectionWidget>
  )
}
