/*
 * Draws one basketball match in a list, upright or horizontal as the settings say. It first
 * derives the pieces both layouts need, such as the status word, clock, totals, odds, handicap
 * texts and explanation, and then places them in the shared row of the chosen layout. Pieces
 * without data become false, undefined or empty, which React leaves blank, so the layouts need few
 * checks of their own.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { BasketballMatchStatusHelper } from '#/match/helper/basketball_match_status_helper.ts'
import { leagueColorOf } from '#/match/helper/league_color.ts'
import { basketballTexts } from '#/match/intl/basketball_texts.ts'
import type { BasketballMatchModel, BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { HorizontalMatchRow } from '#/match_score/row/horizontal_match_row.tsx'
import type { MatchRow, MatchRowProps } from '#/match_score/row/match_row.ts'
import { OddsLines } from '#/match_score/row/odds_lines.tsx'
import { HomeOverAway, ScoreButton, ScorePair, TeamInRow, Versus } from '#/match_score/row/row_parts.tsx'
import { VerticalMatchRow } from '#/match_score/row/vertical_match_row.tsx'
import { matchScoreBasketballTexts } from '#/match_score_basketball/intl/match_score_basketball_texts.ts'
import { BasketballLiveChangeType } from '#/match_score_basketball/type/basketball_live_change_type.ts'
import { BasketballExplanation } from '#/match_score_basketball/view/score/basketball_explanation.tsx'
import { basketballOddsLook } from '#/match_score_basketball/view/score/basketball_odds_look.ts'
import { PeriodScores } from '#/match_score_basketball/view/score/period_scores.tsx'
import { FittingText, fittingSize } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './basketball_match_row.module.css'

/**
 * Two totals of 26 leave 8 pixels for the colon.
 */
const scoreWidth = 60
/** The details stand above the points of all quarters and are as wide. */
const detailsWidth = 137
/** The room for a total beside the colon. */
const totalWidth = 26

/**
 * What a basketball row knows beyond the shared row data. The change types mark the totals and the
 * current quarter that have just changed.
 */
export interface BasketballRow extends MatchRow {
  readonly changeTypes?: ReadonlySet<BasketballLiveChangeType>
  /** Whether all rows of the list show the feed's explanation of their match, not only the expanded ones. */
  readonly extra?: boolean
}

export function BasketballMatchRow(props: MatchRowProps<BasketballScheduleModel, BasketballRow>) {
  // A caller that passes isShowExplain decides for itself. Otherwise the explanation shows if the
  // list wants it for all rows or if this row is expanded.
  const { schedule, row, isShowExplain = row.extra || row.isExpanded } = props
  const { match, league } = schedule
  const { isVerticalMode, isShowRanking, isProfessional } = row.setting
  const { status, letGoal, overUnder } = match
  const texts = useTexts(basketballTexts)
  const listTexts = useTexts(matchScoreBasketballTexts)

  // Undefined when the row has no change types. A change of type something marks neither side.
  const isHomeChanged = row.changeTypes?.has(BasketballLiveChangeType.homeScore)
  const isAwayChanged = row.changeTypes?.has(BasketballLiveChangeType.awayScore)
  const isPlaying = BasketballMatchStatusHelper.isPlaying(status)
  const color = BasketballMatchStatusHelper.color(status)
  // False before the start, so an upcoming match shows no status word.
  const word =
    status !== BasketballMatchStatus.notStarted &&
    BasketballMatchStatusHelper.description(texts, status, match.leagueId)
  // The feed's remaining time can outlast a quarter: at halftime the value may still be there, but
  // the clock is hidden because the match isn't playing.
  const clock = isPlaying && match.remainTimeString
  // A changed total carries a data-changed attribute for the style sheet. The undefined removes
  // the attribute, where false would be written out as "false".
  const total = (score: number | undefined, isChanged: boolean | undefined) => (
    <span className={styles.total} data-changed={isChanged || undefined}>
      {score}
    </span>
  )
  // Compared with undefined, so a score of 0 counts as known. Both sides are needed, or the totals
  // are left out.
  const hasTotals = match.homeScore !== undefined && match.awayScore !== undefined
  const home = total(match.homeScore, isHomeChanged)
  const away = total(match.awayScore, isAwayChanged)
  const odds = row.isShowOdds && (
    <OddsLines
      look={basketballOddsLook}
      matchId={match.id}
      odds={row.odds}
      oldOdds={row.oldOdds}
      source={row.oddsSource}
      isVerticalMode={isVerticalMode}
    />
  )
  // Rounds to one decimal and drops a trailing zero: 210 becomes "210.0" and then 210, while -3.5
  // stays. A handicap of 0 is still shown; only a missing value or hidden odds give false.
  const line = (label: string, value: number | undefined) =>
    row.isShowOdds && value !== undefined && `${label}:${Number(value.toFixed(1))}`
  const handicapText = line(listTexts.maScBaScoreListLetGoal, letGoal)
  const totalText = line(listTexts.maScBaScoreListOverUnder, overUnder)
  // With rankings switched off the team gets undefined, the same as a team without one.
  const homeRanking = isShowRanking ? match.homeRanking : undefined
  const awayRanking = isShowRanking ? match.awayRanking : undefined
  // Shared by both layouts, so the explanation appears under the same conditions in each.
  const common = {
    ...props,
    leagueColor: leagueColorOf(league.leagueColor),
    explanation: isShowExplain && match.explain && <BasketballExplanation match={match} />,
  }

  // The handicap element stays even when its text is empty, whereas the total's element is left
  // out. The professional setting puts the odds where the points of the quarters would be. The
  // totals stand in a button in both cases, which stays without content until both scores are
  // known.
  if (isVerticalMode) {
    return (
      <VerticalMatchRow
        {...common}
        afterTime={
          <>
            {word && <FittingText color={color}>{word}</FittingText>}
            {clock && <FittingText className={styles.clock}>{clock}</FittingText>}
          </>
        }
        details={
          <>
            <FittingText className={styles.handicap}>{handicapText || ''}</FittingText>
            {totalText && <FittingText isWide>{totalText}</FittingText>}
          </>
        }
        detailsWidth={detailsWidth}
        teams={
          <HomeOverAway
            home={<TeamInRow name={match.homeTeam} ranking={homeRanking} />}
            away={<TeamInRow name={match.awayTeam} ranking={awayRanking} />}
          />
        }
        afterTeams={
          <>
            {isProfessional ? (
              odds
            ) : (
              <PeriodScores match={match} isHomeChanged={isHomeChanged} isAwayChanged={isAwayChanged} />
            )}
            <ScoreButton match={match} className={styles.totals} style={{ color }}>
              {hasTotals && <HomeOverAway home={home} away={away} />}
            </ScoreButton>
          </>
        }
      />
    )
  }
  // While the match is playing, the status word stands after the time and the clock takes the
  // status cell: "第3节", then "05:32". Otherwise the word itself fills that cell, such as "中场". The
  // filter drops a missing handicap or total, so no stray spaces remain. Without both totals, the
  // score cell shows the versus sign.
  return (
    <HorizontalMatchRow
      {...common}
      afterTime={
        isPlaying &&
        word && (
          <FittingText className={styles.period} color={color}>
            {word}
          </FittingText>
        )
      }
      status={
        isPlaying ? <span className={styles.clock}>{clock}</span> : <span style={{ color }}>{word}</span>
      }
      details={[handicapText, totalText].filter(Boolean).join('   ')}
      home={<TeamInRow name={match.homeTeam} ranking={homeRanking} isReverse />}
      score={
        hasTotals ? <ScorePair home={home} away={away} color={color} size={totalSize(match)} /> : <Versus />
      }
      scoreWidth={scoreWidth}
      away={<TeamInRow name={match.awayTeam} ranking={awayRanking} />}
      odds={odds}
    />
  )
}

/** The text size of both totals, so that the longer one fits. */
const totalSize = ({ homeScore = 0, awayScore = 0 }: BasketballMatchModel): number =>
  fittingSize(String(Math.max(homeScore, awayScore)), totalWidth, 16)
