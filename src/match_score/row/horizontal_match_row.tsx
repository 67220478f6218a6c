import type { ReactNode } from 'react'
import type { MatchModel } from '#/match/model/match_model.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { useDatedKickOff } from '#/match/view/use_dated_kick_off.ts'
import { FollowStar, MatchRowFrame, type MatchRowFrameProps } from '#/match_score/row/match_row_frame.tsx'
import {
  ArticlesTag,
  kickOffText,
  LiveVideoIcon,
  ScoreButton,
  SinglePassFlag,
} from '#/match_score/row/row_parts.tsx'
import { emsOf, FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './horizontal_match_row.module.css'

/** Beside the mark for single bets, longer numbers and leagues would be cut off. In multiples of the font size. */
const longestBesideMark = 9

interface Props<S> extends MatchRowFrameProps<S> {
  leagueColor?: string
  /** Shown instead of the time at which the match starts. */
  time?: ReactNode
  afterTime?: ReactNode
  /** Shown above the score: the minute, or a word. */
  status: ReactNode
  /** Shown above the away team: lines of bets, or the scores of parts of the match. */
  details?: string
  /** A `TeamInRow` that is reversed. */
  home: ReactNode
  score: ReactNode
  away: ReactNode
  /** The width of the score, in pixels. */
  scoreWidth: number
  /** The `OddsLines` of the match. */
  odds?: ReactNode
}

/** A row that shows the home team, the score and the away team side by side. */
export function HorizontalMatchRow<S extends SportSchedule>(props: Props<S>) {
  const { schedule, row, actions, isShowDate, leagueColor, details, scoreWidth } = props
  const { match, league } = schedule
  const { onSelectTap, onArticlesTap } = actions
  // Most rows have room enough. There, a `FittingText` would only take time.
  const isCrowded = match.matchNo && props.afterTime
  const kickOff = isCrowded ? <FittingText>{kickOffText(match)}</FittingText> : kickOffText(match)
  return (
    <MatchRowFrame {...props}>
      <div
        className={styles.body}
        data-has-odds={row.hasOddsLine || undefined}
        style={{ '--score-width': `${scoreWidth}px` }}
      >
        <span className={styles.league} style={{ '--league-color': leagueColor }}>
          {match.matchNo && <FittingText>{match.matchNo}</FittingText>}
          {!isCrowded && emsOf(`${match.matchNo ?? ''}${league.shortName}`) <= longestBesideMark && (
            <SinglePassFlag match={match} />
          )}
          <FittingText className={styles.leagueName} isWide isYielding>
            {league.shortName}
          </FittingText>
          {props.time ?? (isShowDate ? <DatedKickOff match={match} /> : kickOff)}
          {props.afterTime}
        </span>
        <span className={styles.status}>{props.status}</span>
        <span className={styles.details}>
          {details && <FittingText isWide>{details}</FittingText>}
          <LiveVideoIcon match={match} />
        </span>
        <span className={styles.home}>
          {onSelectTap && <FollowStar schedule={schedule} isFollowed={row.isFollowed} onTap={onSelectTap} />}
          {props.home}
        </span>
        <ScoreButton match={match} className={styles.score}>
          {props.score}
        </ScoreButton>
        <span className={styles.away}>
          {props.away}
          {row.articleNum && onArticlesTap ? <ArticlesTag onTap={() => onArticlesTap(schedule)} /> : null}
        </span>
        {row.hasOddsLine !== false &&
          (row.isAwaitingOdds ? <span className={styles.awaitedOdds} /> : props.odds)}
      </div>
    </MatchRowFrame>
  )
}

const DatedKickOff = ({ match }: { match: MatchModel }) => <FittingText>{useDatedKickOff(match)}</FittingText>
