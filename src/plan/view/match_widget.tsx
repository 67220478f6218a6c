import { format } from 'date-fns'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { hasScore } from '#/match/helper/score_helper.ts'
import { teamPictureAddress } from '#/match/helper/team_picture_address.ts'
import { FollowMatchStar } from '#/match/view/follow_match_star.tsx'
import { TeamPicture } from '#/match/view/team_picture.tsx'
import { useMatchStatus } from '#/match/view/use_match_status.ts'
import { matchPage } from '#/pages/match_page.ts'
import type { MatchModel } from '#/plan/model/plan_detail_model.ts'
import styles from './match_widget.module.css'

/** The match of a stage. A tap on the star follows the match, any other tap opens its page. */
export function MatchWidget({ match }: { match: MatchModel }) {
  const router = useRouter()
  const status = useMatchStatus(match)
  const { sportsType, scheduleId, matchState, matchTime, homeScore = 0, awayScore = 0 } = match
  const reason = matchState === 0 ? undefined : status?.text
  return (
    <div className={styles.match} data-theme="dark">
      <button
        type="button"
        className={styles.teams}
        onClick={() => void router.navigate(matchPage(sportsType, scheduleId))}
      >
        <Team name={match.homeName} logo={teamPictureAddress(sportsType, match.homeLogo)} />
        <span className={styles.centre}>
          <bdi className={styles.league}>{match.leagueName}</bdi>
          {matchTime && format(matchTime, 'MM-dd HH:mm')}
          <b>{hasScore(sportsType, matchState) ? `${homeScore} : ${awayScore}` : (reason ?? 'VS')}</b>
        </span>
        <Team name={match.awayName} logo={teamPictureAddress(sportsType, match.awayLogo)} />
      </button>
      <span className={styles.star}>
        <FollowMatchStar match={match} />
      </span>
    </div>
  )
}

const Team = ({ name, logo }: { name: string; logo: string }) => (
  <span className={styles.team}>
    <TeamPicture address={logo} size={36} />
    <bdi>{name}</bdi>
  </span>
)
