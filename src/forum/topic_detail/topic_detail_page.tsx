import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { CommunityTopicDetail } from '#/pages/forum.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export const TopicDetailPage = (_: ArgumentsOf<typeof CommunityTopicDetail>) => (
  <PageFrame>
    <UnfinishedPage />
  </PageFrame>
)
