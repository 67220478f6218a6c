import type { ReactNode } from 'react'
import { FollowStar, MatchRowFrame, type MatchRowFrameProps } from '#/match/score_kit/row/match_row_frame.tsx'
import { ArticlesTag, kickOffText, LiveVideoIcon, SinglePassFlag } from '#/match/score_kit/row/row_parts.tsx'
import type { ScoreSchedule } from '#/match/score_kit/sport_list.ts'
import styles from './horizontal_match_row.module.css'

interface Props<S> extends MatchRowFrameProps<S> {
  leagueColor?: string
  /** In place of the time at which the match starts. */
  time?: ReactNode
  /** Over the score: the minute, or a word. */
  status: ReactNode
  /** Over the away team: lines, the scores of parts of the match. */
  details?: string
  /** A `TeamName` that is reversed. */
  home: ReactNode
  score: ReactNode
  away: ReactNode
  /** `OddsLines`. */
  odds?: ReactNode
}

/** Home team, score and away team side by side. */
export function HorizontalMatchRow<S extends ScoreSchedule>(props: Props<S>) {
  const { schedule, row, actions, isShowDate, leagueColor, status, details, home, score, away, odds } = props
  const { match, league } = schedule
  const { onSelectTap, onArticlesTap } = actions
  return (
    <MatchRowFrame layout="horizontal" {...props}>
      <span className={styles.league}>
        {match.matchNo && <span className={styles.number}>{match.matchNo}</span>}
        <SinglePassFlag match={match} />
        <span className={styles.leagueName} style={{ color: leagueColor }}>
          {league.shortName}
        </span>
        {props.time ?? kickOffText(match, isShowDate)}
      </span>
      <span className={styles.status}>{status}</span>
      <span className={styles.details}>
        <span className={styles.detailsText}>{details}</span>
        <LiveVideoIcon match={match} />
      </span>
      <span className={styles.home}>
        {onSelectTap && <FollowStar isFollowed={row.isFollowed} onTap={() => onSelectTap(schedule)} />}
        {home}
      </span>
      <span className={styles.score}>{score}</span>
      <span className={styles.away}>
        {away}
        {row.articleNum && onArticlesTap ? <ArticlesTag onTap={() => onArticlesTap(schedule)} /> : null}
      </span>
      {odds && <div className={styles.odds}>{odds}</div>}
    </MatchRowFrame>
  )
}
