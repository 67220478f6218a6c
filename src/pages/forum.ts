import { SportsType } from '#/core/type/sports_type.ts'
import { int, member, page } from '#/framework/vq_router2/page.ts'

export const CommunityTopicDetail = page()('CommunityTopicDetail', { id: int })

/** What a user writes in the forum. */
export const PersonalHomePage = page()('PersonalHomePage', { userId: int })

/** One board of the forum. */
export const PlateDetail = page()('PlateDetail', { plateId: int })

/** The user's own topics, in his publications. */
export const MyPublishTopic = page()('MyPublishTopic')

/** The topics about a match, in the match's page. */
export const MatchDetailsTopic = page()('MatchDetailsTopic', {
  sportsType: member(SportsType),
  scheduleId: int,
})
