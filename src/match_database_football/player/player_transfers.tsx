import { format } from 'date-fns'
import { ArrowRight } from 'lucide-react'
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { DoubleExt } from '#/core/text/number_text.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { footballPlayerTexts } from '#/match_database_football/intl/football_player_texts.ts'
import type { PlayerTransferInfoModel } from '#/match_database_football/player/player_info.ts'
import { PlayerInfoSectionWidget } from '#/match_database_football/player/player_info_section_widget.tsx'
import { FootballTeamHomePage } from '#/pages/match_detail_football.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './player_transfers.module.css'

/** From which team a player went to which. A tap on one opens it. */
export function PlayerTransfers({ transfers }: { transfers: readonly PlayerTransferInfoModel[] }) {
  const router = useRouter()
  const texts = useTexts(footballPlayerTexts)
  const columns = useMemo((): readonly Column<PlayerTransferInfoModel>[] => {
    const open = (teamId: number) => {
      if (teamId > 0) void router.navigate(new FootballTeamHomePage({ teamId }))
    }
    return [
      { width: 70, cell: ({ transferTime }) => (transferTime ? format(transferTime, 'yyyyMMdd') : '-') },
      {
        cell: ({ outTeamName }) => <span className={styles.out}>{fitted(outTeamName, true)}</span>,
        onTap: ({ outTeamId }) => open(outTeamId),
      },
      { width: 24, cell: () => <ArrowRight size={16} className={styles.arrow} /> },
      {
        isName: true,
        cell: ({ tranTeamName }) => tranTeamName,
        onTap: ({ tranTeamId }) => open(tranTeamId),
      },
      {
        width: 70,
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
    ]
  }, [router, texts])
  return (
    <PlayerInfoSectionWidget title={texts.maDaFoPlayerInfoSectionTransfer}>
      <DataTable columns={columns} rows={transfers} rowKey={(_, index) => index} rowHeight={44} />
    </PlayerInfoSectionWidget>
  )
}
