/*
 * Draws a match as two teams around a centre with the league, the kick-off and the outcome. The
 * teams and the centre lie inside one link, while the star is a sibling of that link, so a tap on
 * the star isn't also a tap on the link.
 */
import { teamPictureAddress } from '#/match/helper/team_picture_address.ts'
import { FollowMatchStar } from '#/match/view/follow_match_star.tsx'
import { KickOff, MatchOutcome } from '#/match/view/match_line.tsx'
import { TeamPicture } from '#/match/view/team_picture.tsx'
import { matchPage } from '#/pages/match_page.ts'
import type { MatchModel } from '#/plan/model/plan_detail_model.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './match_widget.module.css'

/** The match of a stage. A tap on the star follows the match, any other tap opens its page. */
export function MatchWidget({ match }: { match: MatchModel }) {
  // The sport is needed both for the match page and for the addresses of the two logos. Without a
  // `matchTime` the kick-off is left out and the rest stays.
  const { sportsType, scheduleId, matchTime } = match
  return (
    <div className={styles.match} data-theme="dark">
      <PageLink className={styles.teams} page={matchPage(sportsType, scheduleId)}>
        <Team name={match.homeName} logo={teamPictureAddress(sportsType, match.homeLogo)} />
        <span className={styles.centre}>
          <bdi className={styles.league}>{match.leagueName}</bdi>
          {matchTime && <KickOff matchTime={matchTime} />}
          <b>
            <MatchOutcome match={match} />
          </b>
        </span>
        <Team name={match.awayName} logo={teamPictureAddress(sportsType, match.awayLogo)} />
      </PageLink>
      <span className={styles.star}>
        <FollowMatchStar match={match} />
      </span>
    </div>
  )
}

/**
 * `bdi` isolates the name, so a name written from right to left doesn't reorder the text around
 * it.
 */
const Team = ({ name, logo }: { name: string; logo: string }) => (
  <span className={styles.team}>
    <TeamPicture address={logo} size={36} />
    <bdi>{name}</bdi>
  </span>
)
