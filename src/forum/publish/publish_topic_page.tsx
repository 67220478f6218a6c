import type { CommunityPublishTopic } from '#/forum/routes.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export const PublishTopicPage = (_: ArgumentsOf<typeof CommunityPublishTopic>) => (
  <PageFrame>
    <UnfinishedPage />
  </PageFrame>
)
