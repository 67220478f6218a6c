import type { ReactNode } from 'react'
import type { MatchModel } from '#/match/model/match_model.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { useDatedKickOff } from '#/match/view/use_dated_kick_off.ts'
import { FollowStar, MatchRowFrame, type MatchRowFrameProps } from '#/match_score/row/match_row_frame.tsx'
import { ArticlesTag, kickOffText, LiveVideoIcon, SinglePassFlag } from '#/match_score/row/row_parts.tsx'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './vertical_match_row.module.css'

interface Props<S> extends MatchRowFrameProps<S> {
  leagueColor?: string
  /** Shown after the time at which the match starts. */
  afterTime?: ReactNode
  /** Shown at the right end of the top line. */
  details?: ReactNode
  /** The width of `details`, in pixels. */
  detailsWidth: number
  /** Shown between the star and the teams. */
  beforeTeams?: ReactNode
  /** A `HomeOverAway` with both teams. */
  teams: ReactNode
  /** Shown after the teams, such as the scores or `OddsLines`. */
  afterTeams?: ReactNode
}

/** A row that shows the home team above the away team. */
export function VerticalMatchRow<S extends SportSchedule>(props: Props<S>) {
  const { schedule, row, actions, isShowDate, leagueColor, details, detailsWidth, isHideSelect } = props
  const { match, league } = schedule
  const { onSelectTap, onArticlesTap } = actions
  return (
    <MatchRowFrame {...props}>
      <div className={styles.body}>
        <span className={styles.top}>
          <FittingText className={styles.league} background={leagueColor} isYielding>
            {league.shortName}
          </FittingText>
          {match.matchNo && <FittingText>{match.matchNo}</FittingText>}
          <SinglePassFlag match={match} />
          {isShowDate ? <DatedKickOff match={match} /> : kickOffText(match)}
          {props.afterTime}
          <LiveVideoIcon match={match} />
          <span className={styles.details} style={{ width: detailsWidth }}>
            {details}
            {row.articleNum && onArticlesTap ? <ArticlesTag onTap={() => onArticlesTap(schedule)} /> : null}
          </span>
        </span>
        <span className={styles.main}>
          {(onSelectTap || isHideSelect) && (
            <span className={styles.star}>
              {onSelectTap && !isHideSelect && (
                <FollowStar schedule={schedule} isFollowed={row.isFollowed} onTap={onSelectTap} />
              )}
            </span>
          )}
          {props.beforeTeams}
          <span className={styles.teams}>{props.teams}</span>
          {props.afterTeams}
        </span>
      </div>
    </MatchRowFrame>
  )
}

const DatedKickOff = ({ match }: { match: MatchModel }) => <FittingText>{useDatedKickOff(match)}</FittingText>
