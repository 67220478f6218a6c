/*
 * Draws a football match as one row in either of two layouts. The teams, scores, details, odds and
 * state are prepared once, and `isVerticalMode` decides whether they go into the vertical or the
 * horizontal row. `common` holds what both layouts share, including the parts below the match.
 * Recent changes in `changeTypes` mark the score, the team and, after a goal, the whole row. The
 * parts below must appear under the same conditions that the list uses for its heights, or rows
 * would overlap or leave gaps.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { FootballMatchStatusHelper } from '#/match/helper/football_match_status_helper.ts'
import { OddsDisplayHelper } from '#/match/helper/odds_display_helper.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { HorizontalMatchRow } from '#/match_score/row/horizontal_match_row.tsx'
import type { MatchRow, MatchRowProps } from '#/match_score/row/match_row.ts'
import { OddsLines } from '#/match_score/row/odds_lines.tsx'
import { HomeOverAway, ScoreButton, ScorePair, TeamInRow, Versus } from '#/match_score/row/row_parts.tsx'
import { VerticalMatchRow } from '#/match_score/row/vertical_match_row.tsx'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import type { FootballLiveSettingModel } from '#/match_score_football/model/football_live_setting_model.ts'
import type { SimpleProcessModel } from '#/match_score_football/model/simple_process_model.ts'
import { FootballLiveChangeType } from '#/match_score_football/type/football_live_change_type.ts'
import {
  explanationsHeight,
  FootballExplanations,
} from '#/match_score_football/view/score/football_explanations.tsx'
import { footballLeagueColor } from '#/match_score_football/view/score/football_league_color.ts'
import { FootballMatchState } from '#/match_score_football/view/score/football_match_state.tsx'
import { footballOddsLook } from '#/match_score_football/view/score/football_odds_look.ts'
import { hasProcess, SimpleProcessWidget } from '#/match_score_football/view/score/simple_process_widget.tsx'
import { OddsType } from '#/pages/type/odds_type.ts'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './football_match_row.module.css'

export interface FootballRow extends MatchRow {
  readonly setting: FootballLiveSettingModel
  readonly changeTypes?: ReadonlySet<FootballLiveChangeType>
  /** The events of the match. `awaited` keeps their place free until they have loaded. */
  readonly extra?: SimpleProcessModel | 'awaited'
}

/**
 * Also the prefix of the model's fields: `home` leads to `homeTeam`, `homeScore` and
 * `homeRedCard`, so one function serves both teams.
 */
type Side = 'home' | 'away'

const { homeScore, awayScore, homeRedCard, awayRedCard } = FootballLiveChangeType
const scored = { home: homeScore, away: awayScore }
const sentOff = { home: homeRedCard, away: awayRedCard }

export function FootballMatchRow(props: MatchRowProps<FootballScheduleModel, FootballRow>) {
  const { schedule, row, isStill } = props
  const { match, league } = schedule
  const { setting, changeTypes, extra: process } = row
  const { isVerticalMode } = setting
  const texts = useTexts(matchScoreFootballTexts)

  // `undefined` if no changes were passed, which counts as no goal.
  const hasScored = (side: Side) => changeTypes?.has(scored[side])
  // A goal or a red card marks the team as changed. The home team is reversed just in the
  // horizontal layout, where the two teams stand on either side of the score. Hidden yellow cards
  // are passed as 0, so they don't produce an element.
  const team = (side: Side) => (
    <TeamInRow
      name={match[`${side}Team`]}
      mark={side === 'home' && match.isNeutrality ? `(${texts.maScFoNeutralityText})` : undefined}
      ranking={setting.isShowRanking ? match[`${side}Ranking`] : undefined}
      isChanged={hasScored(side) || changeTypes?.has(sentOff[side])}
      isReverse={side === 'home' && !isVerticalMode}
    >
      {cardsOf(match[`${side}RedCard`], setting.isShowYellowCard ? match[`${side}YellowCard`] : 0)}
    </TeamInRow>
  )
  const color = FootballMatchStatusHelper.color(match.status)
  // `|| undefined` drops the attribute. React would write `false` out as `data-changed="false"`,
  // which a selector for the bare attribute still matches.
  const score = (side: Side) => (
    <span className={styles.score} data-changed={hasScored(side) || undefined}>
      {match[`${side}Score`]}
    </span>
  )
  // Compares with `undefined`, so that 0:0 counts as a score.
  const hasScore = match.homeScore !== undefined && match.awayScore !== undefined
  // Gives `false` unless both numbers are known, and the layouts filter that out before they join
  // the details. With 1 and 0 the half-time score reads 半:1-0.
  const pair = (label: string, home: number | undefined, away: number | undefined) =>
    home !== undefined && away !== undefined && `${label}:${home}-${away}`
  const parts = [
    pair(texts.maScFoScoreListHalfLabel, match.homeHalfScore, match.awayHalfScore),
    pair(texts.maScFoScoreListCornerKickLabel, match.homeCornerKick, match.awayCornerKick),
  ]
  // The vertical layout shows this after the time of the match, the horizontal one in place of it.
  const addedTime = match.addedTime && (
    <span>
      {texts.maScFoScoreListAddedTimeLabel}
      <span className={styles.addedTime}>{match.addedTime}'</span>
    </span>
  )
  // The strip needs events or `awaited`, the setting, an expanded row and a match that has a
  // course. `awaited` becomes `undefined` but still draws the widget, so the row keeps its height
  // when the events arrive. The explanation is tested with `> 0` because React would draw a bare 0
  // as text.
  const common = {
    ...props,
    leagueColor: footballLeagueColor(league),
    isGoal: hasScored('home') || hasScored('away'),
    strip: process && setting.isIfFollowedShowProgress && row.isExpanded && hasProcess(match) && (
      <SimpleProcessWidget
        process={process === 'awaited' ? undefined : process}
        status={match.status}
        startTime={match.actualStartTime}
      />
    ),
    explanation: explanationsHeight(match) > 0 && <FootballExplanations match={match} />,
  }
  const odds = row.isShowOdds && (
    <OddsLines
      look={footballOddsLook}
      matchId={match.id}
      odds={row.odds}
      oldOdds={row.oldOdds}
      source={row.oddsSource}
      isVerticalMode={isVerticalMode}
      closedText={texts.maScFoOddsClosedLabel}
    />
  )
  const state = <FootballMatchState match={match} isStill={isStill} />

  if (isVerticalMode) {
    // The score button is there even before the match has a score; it is then empty, whereas the
    // horizontal layout shows `Versus`.
    return (
      <VerticalMatchRow
        {...common}
        afterTime={addedTime}
        details={<FittingText isWide>{parts.filter(Boolean).join('  ')}</FittingText>}
        detailsWidth={128}
        beforeTeams={
          <>
            <span className={styles.state}>{state}</span>
            <ScoreButton match={match} className={styles.scores} style={{ color }}>
              {hasScore && <HomeOverAway home={score('home')} away={score('away')} />}
            </ScoreButton>
          </>
        }
        teams={<HomeOverAway home={team('home')} away={team('away')} />}
        afterTeams={odds}
      />
    )
  }
  // Just the horizontal layout shows the handicap among its details. -0.75 reads -0.5/1, and a
  // handicap of 0 isn't skipped by the check.
  const handicap =
    row.isShowOdds &&
    match.letGoal !== undefined &&
    OddsDisplayHelper.convertHandicapToDisplayText(OddsType.asian, match.letGoal)
  return (
    <HorizontalMatchRow
      {...common}
      time={addedTime || undefined}
      status={state}
      details={[handicap, ...parts].filter(Boolean).join('    ')}
      home={team('home')}
      score={hasScore ? <ScorePair home={score('home')} away={score('away')} color={color} /> : <Versus />}
      scoreWidth={52}
      away={team('away')}
      odds={odds}
    />
  )
}

/**
 * A missing count is treated as 0, and for 0 the result is `false`, which React doesn't draw.
 */
const Cards = ({ kind, count = 0 }: { kind: 'red' | 'yellow'; count?: number }) =>
  count > 0 && (
    <span className={styles.cards} data-kind={kind}>
      {count}
    </span>
  )

/** `undefined` if there are no cards, so that the team's name isn't drawn again needlessly. */
const cardsOf = (red: number | undefined, yellow: number | undefined) =>
  red || yellow ? (
    <>
      <Cards kind="red" count={red} />
      <Cards kind="yellow" count={yellow} />
    </>
  ) : undefined
