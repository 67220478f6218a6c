import { SportsType } from '#/core/type/sports_type.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import {
  BasketballMatchFollowService,
  FootballMatchFollowService,
} from '#/match/follow/match_follow_services.ts'
import { BallWeb } from '#/ui/web/ball_web.ts'

/** Lets the web pages inside the app read and change the followed matches. */
export function letWebPagesFollow(container: ObjectContainer): void {
  const serviceOf = (sport: SportsType) =>
    sport === SportsType.football
      ? container.getRequired(FootballMatchFollowService)
      : container.getRequired(BasketballMatchFollowService)
  BallWeb.getFollowedMatchIds = (sport) => serviceOf(sport).allFollowedScheduleIdsController
  BallWeb.onFollowMatch = (sport, id) => serviceOf(sport).followMatch(id)
  BallWeb.onUnfollowMatch = (sport, id) => serviceOf(sport).unfollowMatch(id)
}
