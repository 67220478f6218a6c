import { SportsType } from '#/core/type/sports_type.ts'
import { int, member, page } from '#/framework/vq_router2/page.ts'

export const CommunityTopicDetail = page()('CommunityTopicDetail', { id: int })

/** The page with everything that a user has written in the forum. */
export const PersonalHomePage = page()('PersonalHomePage', { userId: int })

/** One board of the forum. */
export const PlateDetail = page()('PlateDetail', { plateId: int })

/** The current user's own topics. They stand inside the page of the user's publications. */
export const MyPublishTopic = page()('MyPublishTopic')

/** The topics about a match. They stand inside the match's page. */
export const MatchDetailsTopic = page()('MatchDetailsTopic', {
  sportsType: member(SportsType),
  scheduleId: int,
})
