/*
 * Lays out a match row in two lines: league, number, start time and tags above, then the star, the
 * two teams and whatever the caller adds at the end. What depends on the sport comes in as ready
 * nodes, so this code handles just the parts that the sports share. The frame around it receives
 * the same props, and taps on the star and the article tag are passed on with the whole schedule.
 */
import type { ReactNode } from 'react'
import { FollowStar, MatchRowFrame, type MatchRowFrameProps } from '#/match/score_kit/row/match_row_frame.tsx'
import { ArticlesTag, kickOffText, LiveVideoIcon, SinglePassFlag } from '#/match/score_kit/row/row_parts.tsx'
import type { ScoreSchedule } from '#/match/score_kit/sport_list.ts'
import styles from './vertical_match_row.module.css'

interface Props<S> extends MatchRowFrameProps<S> {
  leagueColor?: string
  /** After the time at which the match starts. */
  afterTime?: ReactNode
  details?: string
  /** Between the star and the teams. */
  beforeTeams?: ReactNode
  home: ReactNode
  away: ReactNode
  /** To the end of the row: scores, `OddsLines`. */
  afterTeams?: ReactNode
  /** Keeps the place of the star empty. */
  isHideSelect?: boolean
}

/** The home team over the away team. */
export function VerticalMatchRow<S extends ScoreSchedule>(props: Props<S>) {
  const { schedule, row, actions, isShowDate, leagueColor, details, isHideSelect } = props
  const { match, league } = schedule
  // Each handler also decides whether its control exists. Without `onSelectTap` the column of the
  // star is left out, whereas `isHideSelect` keeps the column and empties it. Without
  // `onArticlesTap` there is no article tag, even if there are articles.
  const { onSelectTap, onArticlesTap } = actions
  // The article tag is chosen with a conditional ending in null, since with `&&` a count of 0
  // would be drawn as the digit 0.
  return (
    <MatchRowFrame layout="vertical" {...props}>
      <span className={styles.top}>
        <span className={styles.league} style={{ background: leagueColor }}>
          {league.shortName}
        </span>
        {match.matchNo}
        <SinglePassFlag match={match} />
        {kickOffText(match, isShowDate)}
        {props.afterTime}
        <LiveVideoIcon match={match} />
        <span className={styles.details}>{details}</span>
        {row.articleNum && onArticlesTap ? <ArticlesTag onTap={() => onArticlesTap(schedule)} /> : null}
      </span>
      <span className={styles.main}>
        {onSelectTap && (
          <span className={styles.star}>
            {!isHideSelect && <FollowStar isFollowed={row.isFollowed} onTap={() => onSelectTap(schedule)} />}
          </span>
        )}
        {props.beforeTeams}
        <span className={styles.teams}>
          {props.home}
          {props.away}
        </span>
        {props.afterTeams}
      </span>
    </MatchRowFrame>
  )
}
