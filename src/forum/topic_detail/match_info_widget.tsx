import { format } from 'date-fns'
import { ChevronRight } from 'lucide-react'
import type { MatchModel } from '#/forum/model/match_info_model.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { hasScore } from '#/match/helper/score_helper.ts'
import { teamPictureAddress } from '#/match/helper/team_picture_address.ts'
import { FollowMatchStar } from '#/match/view/follow_match_star.tsx'
import { TeamPicture } from '#/match/view/team_picture.tsx'
import { useMatchStatus } from '#/match/view/use_match_status.ts'
import { matchPage } from '#/pages/match_page.ts'
import styles from './match_info_widget.module.css'

/** A match that the topic is about. A tap on the star follows the match, any other tap opens its page. */
export function MatchInfoWidget({ match }: { match: MatchModel }) {
  const router = useRouter()
  const { sportsType, scheduleId, matchTime, homeScore, awayScore } = match
  const status = useMatchStatus(match)
  const isScored = hasScore(sportsType, match.matchState ?? Number.NaN)
  return (
    <div className={styles.match}>
      <div className={styles.about}>
        <FollowMatchStar match={match} />
        <span className={styles.league}>
          <bdi>{match.leagueName}</bdi>
          {matchTime && `  ${format(matchTime, 'MM-dd HH:mm')}`}
        </span>
        {status && <span style={{ color: status.color }}>{status.text}</span>}
        <ChevronRight size={14} />
      </div>
      <button
        type="button"
        className={styles.teams}
        onClick={() => void router.navigate(matchPage(sportsType, scheduleId))}
      >
        <Team match={match} side="home" />
        <span className={styles.score} style={{ color: status?.color }}>
          {isScored && homeScore !== undefined && awayScore !== undefined
            ? `${homeScore}:${awayScore}`
            : 'VS'}
        </span>
        <Team match={match} side="away" />
      </button>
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
      <bdi>{match[`${side}Team`]}</bdi>
    </span>
  )
}
