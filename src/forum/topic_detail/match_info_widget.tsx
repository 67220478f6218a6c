import { ChevronRight } from 'lucide-react'
import type { MatchModel } from '#/forum/model/match_info_model.ts'
import { teamPictureAddress } from '#/match/helper/team_picture_address.ts'
import { FollowMatchStar } from '#/match/view/follow_match_star.tsx'
import { KickOff, MatchOutcome } from '#/match/view/match_line.tsx'
import { TeamPicture } from '#/match/view/team_picture.tsx'
import { useLatestState } from '#/match/view/use_latest_state.ts'
import { matchPage } from '#/pages/match_page.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './match_info_widget.module.css'

/** A match that the topic is about. A tap on the star follows the match, any other tap opens its page. */
export function MatchInfoWidget({ match }: { match: MatchModel }) {
  const { sportsType, scheduleId, matchTime } = match
  const { matchState, score, status } = useLatestState(match)
  return (
    <div className={styles.match}>
      <div className={styles.about}>
        <FollowMatchStar match={{ ...match, matchState: matchState ?? match.matchState }} />
        <span className={styles.league}>
          <bdi>{match.leagueName}</bdi>
          {matchTime && (
            <>
              {'  '}
              <KickOff matchTime={matchTime} />
            </>
          )}
        </span>
        {score && status && <span style={{ color: status.color }}>{status.text}</span>}
        <ChevronRight size={14} />
      </div>
      <PageLink className={styles.teams} page={matchPage(sportsType, scheduleId)}>
        <Team match={match} side="home" />
        <span className={styles.score}>
          <MatchOutcome match={match} />
        </span>
        <Team match={match} side="away" />
      </PageLink>
    </div>
  )
}

function Team({ match, side }: { match: MatchModel; side: 'home' | 'away' }) {
  const logo = match[`${side}TeamLogo`]
  return (
    <span className={styles.team} data-side={side}>
      <span className={styles.logo}>
        {logo && <TeamPicture address={teamPictureAddress(match.sportsType, logo)} size={32} />}
      </span>
      <FittingText isYielding>{match[`${side}Team`]}</FittingText>
    </span>
  )
}
