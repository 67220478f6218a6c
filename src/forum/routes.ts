import { int, optional, page } from '#/framework/vq_router2/page.ts'

/** The main page of the forum. Servers open it by its address. */
export const CommunityMain = page()('CommunityMain')

/**
 * The page where the user writes a new topic. `ballPubId` is its board, if that is clear. The result is true if the
 * topic was published.
 */
export const CommunityPublishTopic = page<boolean>()('CommunityPublishTopic', { ballPubId: optional(int) })

/** The page where the user changes one of their own topics. The result is true if the change was sent. */
export const CommunityTopicEdit = page<boolean>()('CommunityTopicEdit', { topicId: int })
