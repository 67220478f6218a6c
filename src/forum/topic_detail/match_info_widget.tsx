import { format } from 'date-fns'
import { ChevronRight, Star } from 'lucide-react'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { topicDetailTexts } from '#/forum/intl/topic_detail_texts.ts'
import type { MatchModel } from '#/forum/model/match_info_model.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import {
  BasketballMatchFollowService,
  FootballMatchFollowService,
} from '#/match/follow/match_follow_services.ts'
import { BasketballMatchStatusHelper } from '#/match/helper/basketball_match_status_helper.ts'
import { FootballMatchStatusHelper } from '#/match/helper/football_match_status_helper.ts'
import { hasScore } from '#/match/helper/score_helper.ts'
import { basketballTexts } from '#/match/intl/basketball_texts.ts'
import { footballTexts } from '#/match/intl/football_texts.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { TeamPicture } from '#/match/view/team_picture.tsx'
import { matchPage } from '#/pages/match_page.ts'
import { useSingleTap } from '#/ui/view_kit/button/use_single_tap.ts'
import styles from './match_info_widget.module.css'

/** A match that the topic is about. A tap on the star follows it, any other opens its page. */
export function MatchInfoWidget({ match }: { match: MatchModel }) {
  const router = useRouter()
  const { sportsType, scheduleId, matchTime, homeScore, awayScore } = match
  const status = useStatus(match)
  const isScored = hasScore(sportsType, match.matchState ?? Number.NaN)
  return (
    <div className={styles.match}>
      <div className={styles.about}>
        <FollowStar match={match} />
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

/** Nothing before the start. */
function useStatus({ sportsType, matchState, leagueId }: MatchModel) {
  const forFootball = useTexts(footballTexts)
  const forBasketball = useTexts(basketballTexts)
  if (sportsType === SportsType.football) {
    const status = FootballMatchStatus.ofOrNull(matchState)
    const { description, color } = FootballMatchStatusHelper
    return status ? { text: description(forFootball, status), color: color(status) } : undefined
  }
  const status = BasketballMatchStatus.ofOrNull(matchState)
  const { description, color } = BasketballMatchStatusHelper
  return status ? { text: description(forBasketball, status, leagueId), color: color(status) } : undefined
}

function Team({ match, side }: { match: MatchModel; side: 'home' | 'away' }) {
  const logo = match[`${side}TeamLogo`]
  const host = match.sportsType === SportsType.football ? HttpRequestUrlType.info : HttpRequestUrlType.nba
  return (
    <span className={styles.team} data-side={side}>
      <span className={styles.logo}>
        {logo && <TeamPicture address={UrlExt.fillWith(logo, url(host))} size={32} />}
      </span>
      <bdi>{match[`${side}Team`]}</bdi>
    </span>
  )
}

/** A match that is over can only be unfollowed. */
function FollowStar({ match: { sportsType, scheduleId, matchState } }: { match: MatchModel }) {
  const texts = useTexts(topicDetailTexts)
  const football = useService(FootballMatchFollowService)
  const basketball = useService(BasketballMatchFollowService)
  const follow = sportsType === SportsType.football ? football : basketball
  const isFollowed = useSubject(follow.wantedScheduleIdsController).includes(scheduleId)
  const isSingleTap = useSingleTap()
  const isComing = matchState === 0 || (matchState! > 0 && hasScore(sportsType, matchState!))
  if (!isComing && !isFollowed) return null
  return (
    <button
      type="button"
      className={styles.star}
      aria-label={texts.followMatch}
      aria-pressed={isFollowed}
      onClick={(event) => {
        if (!isSingleTap(event)) return
        void (isFollowed ? follow.unfollowMatch(scheduleId) : follow.followMatch(scheduleId))
      }}
    >
      <Star size={16} />
    </button>
  )
}
