import type { CommunityTopicEdit } from '#/forum/routes.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

export const TopicEditPage = (_: ArgumentsOf<typeof CommunityTopicEdit>) => <UnfinishedPage />
