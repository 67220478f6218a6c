/*
 * Shows what is known of the referee: the name, the results of both teams under them, and two
 * averages over their recent matches. `isKnown` tells the caller beforehand whether the section is
 * worth showing, and the widget then decides line by line. Both follow the same rule: figures that
 * rest on no matches are not shown. The line with the referee's name is always there.
 */
import type { ReactNode } from 'react'
import { useLanguage } from '#/core/contract/use_language.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { LanguageTypeExt } from '#/core/type/language_type.ts'
import type { AnalysisTeam } from '#/match_detail/analysis/analysis_team.ts'
import { footballAnalysisTexts } from '#/match_detail_football/intl/football_analysis_texts.ts'
import type {
  VqRefereeStatistics,
  VqRefereeStatistics_VqTeamStatistics,
} from '#/match_detail_football/protos/analysis_pb.ts'
import styles from './referee_widget.module.css'

/**
 * Wins, draws and losses together give the number of matches, so 3, 1 and 2 make 6. A team without
 * statistics counts as 0.
 */
const matchesOf = (team?: VqRefereeStatistics_VqTeamStatistics) =>
  team ? team.win + team.draw + team.loss : 0

/** Whether anything is known about the referee, at least their name. Otherwise the section has nothing to show. */
export const isKnown = (statistics: VqRefereeStatistics): boolean => {
  const { referee, homeStatistics, awayStatistics, matchScale, avgYellow } = statistics
  // The number of matches behind each of the four possible lines. A message that is there but
  // empty gives 0, and a missing one gives 0 or undefined, so neither counts as something known.
  const matches = [matchesOf(homeStatistics), matchesOf(awayStatistics), matchScale?.near, avgYellow?.near]
  // A name in any language is enough, even if it isn't the language of the app. In that case the
  // widget shows "--" for the name.
  return Object.keys(referee?.name ?? {}).length > 0 || matches.some(Boolean)
}

interface Props {
  statistics: VqRefereeStatistics
  home: AnalysisTeam
  away: AnalysisTeam
}

/** The referee of the match, with figures from their earlier matches. */
export function RefereeWidget({ statistics, home, away }: Props) {
  const texts = useTexts(footballAnalysisTexts)
  const language = useLanguage()
  const { referee, homeStatistics, awayStatistics, matchScale, avgYellow } = statistics
  // The two averages appear only if `near`, the number of matches behind them, is above 0. An
  // average of 0.0 over no matches would look like a real figure.
  return (
    <dl>
      <Line label={texts.maDeFoAnalysisReferee}>
        {referee?.name[LanguageTypeExt.stringValue2(language)] ?? '--'}
      </Line>
      <TeamLine name={home.name} results={homeStatistics} />
      <TeamLine name={away.name} results={awayStatistics} />
      {matchScale && matchScale.near > 0 && (
        <Line label={texts.maDeFoAnalysisRefereeLastLaw(matchScale.near)}>
          {texts.maDeFoAnalysisRefereeLastLawOverOdds(matchScale.shangScale.toFixed(1))}
        </Line>
      )}
      {avgYellow && avgYellow.near > 0 && (
        <Line label={texts.maDeFoAnalysisRefereeYellowAvg(avgYellow.near)}>
          {avgYellow.avgNumber.toFixed(1)}
          {texts.maDeFoAnalysisRefereeYellowNumber}
        </Line>
      )}
    </dl>
  )
}

/**
 * One label with its value. It is a part of the `dl` in `RefereeWidget` and has to stay inside
 * one.
 */
const Line = ({ label, children }: { label: string; children: ReactNode }) => (
  <div className={styles.line}>
    <dt>{label}</dt>
    <dd>{children}</dd>
  </div>
)

interface TeamLineProps {
  /**
   * The name from the match page, used when the statistics bring none of their own.
   */
  name: string
  results: VqRefereeStatistics_VqTeamStatistics | undefined
}

function TeamLine({ name, results }: TeamLineProps) {
  const texts = useTexts(footballAnalysisTexts)
  // Returning nothing leaves the whole line out. After this check `results` is present and has at
  // least one match.
  if (!results || matchesOf(results) === 0) return
  // `||` and not `??`, because a protobuf string that wasn't sent is empty and not undefined. The
  // name from the page has to step in then too.
  return (
    <Line label={results.teamName || name}>
      <span className={styles.results}>
        {texts.maDeFoAnalysisRefereeLaw}
        <span>
          {texts.maDeFoAnalysisRefereeWin}
          <span style={{ color: 'var(--win-color)' }}>{results.win}</span>
        </span>
        <span>
          {texts.maDeFoAnalysisRefereeDraw}
          <span style={{ color: 'var(--draw-color)' }}>{results.draw}</span>
        </span>
        <span>
          {texts.maDeFoAnalysisRefereeLoss}
          <span style={{ color: 'var(--loss-color)' }}>{results.loss}</span>
        </span>
      </span>
    </Line>
  )
}
