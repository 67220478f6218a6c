/*
 * Lists earlier matches in a table with the day, teams, score, odds and result, and opens a match
 * when its row is tapped. The odds type decides two things: how the prices are written and which
 * words stand for the result. The caller has already cut the matches to the chosen number, and
 * they are shown in the order given.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { NameCell } from '#/match_detail/analysis/name_cell.tsx'
import { MatchDay } from '#/match_detail/analysis/two_line_cell.tsx'
import { MatchDetailHelper } from '#/match_detail/helper/match_detail_helper.ts'
import { figuresOf, latestOf, type OddsFigure, openingOf } from '#/match_detail/odds/odds_look.ts'
import { NoData } from '#/match_detail/view/no_data.tsx'
import type { MatchProbabilityDetailMatchModel } from '#/match_detail_football/analysis/probability/match_probability_model.ts'
import { ProbabilityOddsType } from '#/match_detail_football/analysis/probability/match_probability_types.ts'
import { footballPageTexts } from '#/match_detail_football/intl/football_page_texts.ts'
import { useOddsLook } from '#/match_detail_football/odds/use_odds_look.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './similar_matches.module.css'

interface Props {
  matches: readonly MatchProbabilityDetailMatchModel[]
  type: ProbabilityOddsType
}

/** The earlier matches that began with the same odds. A tap opens a match. */
export function SimilarMatches({ matches, type }: Props) {
  const router = useRouter()
  // Stands above the early return because hooks have to run in the same order on each render, even
  // if there are no matches.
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

/**
 * Translates the odds type of this section into the one by which the rest of the app formats odds.
 * The two enums are separate, so their members must be matched here and not by value.
 */
const oddsTypes = {
  [ProbabilityOddsType.letGoal]: OddsType.asian,
  [ProbabilityOddsType.ou]: OddsType.overUnder,
  [ProbabilityOddsType.euro]: OddsType.europe,
}

/**
 * Builds the columns for one odds type. Columns without a width leave their size to the table:
 * here these are the two teams.
 */
function useColumns(type: ProbabilityOddsType): readonly Column<MatchProbabilityDetailMatchModel>[] {
  const texts = useTexts(footballPageTexts)
  const look = useOddsLook(oddsTypes[type])
  // Keeps the same array between renders until the texts, the look or the type change. The cells
  // use all three, so each must be in the list of dependencies, or old words and formats would
  // remain.
  return useMemo(
    () => [
      { width: 60, cell: ({ leagueName, matchTime }) => <MatchDay league={leagueName} time={matchTime} /> },
      { cell: ({ homeTeam }) => <NameCell isTall>{homeTeam}</NameCell> },
      { width: 32, cell: ({ homeScore, awayScore }) => `${homeScore}-${awayScore}` },
      { cell: ({ awayTeam }) => <NameCell isTall>{awayTeam}</NameCell> },
      {
        width: 120,
        // The opening prices come first and the latest ones second. Both go through the same
        // `look`, so their figures can be compared place by place.
        cell: ({ odds }) => (
          <span className={styles.odds}>
            <Odds
              label={texts.maDeFoEventLetGoalOddsSubTitleFirst}
              figures={figuresOf(openingOf(odds), look)}
            />
            <Odds
              label={texts.maDeFoEventLetGoalOddsSubTitleLive}
              figures={figuresOf(latestOf(odds), look)}
            />
          </span>
        ),
      },
      {
        width: 24,
        // The server's word is mapped to an outcome and then to the word for this odds type. A win
        // thus reads differently under over/under than under euro. The colour is taken straight
        // from the server's word.
        cell: ({ result }) => {
          // Uses the same words as the shares above the list. The server's own words differ.
          const outcome = MatchDetailHelper.getOutcome(result)
          // A word from which no outcome can be read is shown as the server sent it, so the cell
          // isn't left empty.
          return (
            <span style={{ color: MatchDetailHelper.getResultColor(result) }}>
              {outcome ? ProbabilityOddsType.outcomes(type)[outcome] : result}
            </span>
          )
        },
      },
    ],
    [texts, look, type],
  )
}

/**
 * Returns a fragment, so the label and the prices become direct children of the span in the cell
 * and its style lays them out together. `place` serves as the key because two prices may well be
 * equal.
 */
const Odds = ({ label, figures }: { label: string; figures: readonly OddsFigure[] }) => (
  <>
    <span className={styles.label}>{label}</span>
    {figures.map(({ place, text }) => (
      <span key={place} className={styles.price}>
        {fitted(text)}
      </span>
    ))}
  </>
)
