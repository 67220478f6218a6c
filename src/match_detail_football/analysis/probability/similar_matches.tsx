import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import type { OddsCells } from '#/match_detail/analysis/opening_odds_table.tsx'
import { TeamName } from '#/match_detail/analysis/team_name.tsx'
import { MatchDay } from '#/match_detail/analysis/two_lines.tsx'
import { MatchDetailHelper } from '#/match_detail/helper/match_detail_helper.ts'
import { NoData } from '#/match_detail/view/no_data.tsx'
import type { MatchProbabilityDetailMatchModel } from '#/match_detail_football/analysis/probability/match_probability_model.ts'
import { ProbabilityOddsType } from '#/match_detail_football/analysis/probability/match_probability_types.ts'
import { useOddsCells } from '#/match_detail_football/analysis/use_odds_cells.ts'
import { footballPageTexts } from '#/match_detail_football/intl/football_page_texts.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './similar_matches.module.css'

interface Props {
  matches: readonly MatchProbabilityDetailMatchModel[]
  type: ProbabilityOddsType
}

/** Earlier matches that had begun with the same odds. A tap opens one. */
export function SimilarMatches({ matches, type }: Props) {
  const router = useRouter()
  const columns = useColumns(type)
  if (matches.length === 0) return <NoData />
  return (
    <DataTable
      columns={columns}
      rows={matches}
      rowKey={({ scheduleId }) => scheduleId}
      rowHeight={50}
      onRowTap={({ scheduleId }) => void router.navigate(new FootballMatchDetail({ matchId: scheduleId }))}
    />
  )
}

const oddsTypes = {
  [ProbabilityOddsType.letGoal]: OddsType.asian,
  [ProbabilityOddsType.ou]: OddsType.overUnder,
  [ProbabilityOddsType.euro]: OddsType.europe,
}

function useColumns(type: ProbabilityOddsType): readonly Column<MatchProbabilityDetailMatchModel>[] {
  const texts = useTexts(footballPageTexts)
  const writeOdds = useOddsCells()
  return useMemo(
    () => [
      { width: 60, cell: ({ leagueName, matchTime }) => <MatchDay league={leagueName} time={matchTime} /> },
      { cell: ({ homeTeam }) => <TeamName isTall>{homeTeam}</TeamName> },
      { width: 32, cell: ({ homeScore, awayScore }) => `${homeScore}-${awayScore}` },
      { cell: ({ awayTeam }) => <TeamName isTall>{awayTeam}</TeamName> },
      {
        width: 120,
        cell: ({ odds }) => {
          const { first, live } = writeOdds(oddsTypes[type], odds)
          return (
            <span className={styles.odds}>
              <Odds label={texts.maDeFoEventLetGoalOddsSubTitleFirst} cells={first} />
              <Odds label={texts.maDeFoEventLetGoalOddsSubTitleLive} cells={live} />
            </span>
          )
        },
      },
      {
        width: 24,
        cell: ({ result }) => {
          // In the words of the shares above: the server has others.
          const outcome = MatchDetailHelper.getOutcome(result)
          return (
            <span style={{ color: MatchDetailHelper.getResultColor(result) }}>
              {outcome ? ProbabilityOddsType.outcomes(type)[outcome] : result}
            </span>
          )
        },
      },
    ],
    [texts, writeOdds, type],
  )
}

const Odds = ({ label, cells = ['-', '-', '-'] }: { label: string; cells?: OddsCells }) => (
  <>
    <span className={styles.label}>{label}</span>
    {cells.map((cell, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two prices can be the same.
      <span key={place} className={styles.price}>
        {fitted(cell)}
      </span>
    ))}
  </>
)
