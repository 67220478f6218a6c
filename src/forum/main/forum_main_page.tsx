import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export const ForumMainPage = () => (
  <PageFrame>
    <UnfinishedPage />
  </PageFrame>
)
