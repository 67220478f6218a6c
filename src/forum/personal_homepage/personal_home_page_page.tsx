import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { PersonalHomePage } from '#/pages/forum.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export const PersonalHomePagePage = (_: ArgumentsOf<typeof PersonalHomePage>) => (
  <PageFrame>
    <UnfinishedPage />
  </PageFrame>
)
