import { int, optional, page } from '#/framework/vq_router2/page.ts'

/** The forum itself. Servers open it by its address. */
export const CommunityMain = page()('CommunityMain')

/** Writes a new topic, for the board of `ballPubId` if there is one. Gives back true once it is published. */
export const CommunityPublishTopic = page<boolean>()('CommunityPublishTopic', { ballPubId: optional(int) })

/** Changes a topic of the user's own. Gives back true once the change is sent. */
export const CommunityTopicEdit = page<boolean>()('CommunityTopicEdit', { topicId: int })
