import type { CommunityPublishTopic } from '#/forum/routes.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

export const PublishTopicPage = (_: ArgumentsOf<typeof CommunityPublishTopic>) => <UnfinishedPage />
