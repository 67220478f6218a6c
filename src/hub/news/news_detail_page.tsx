import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { HubNewsDetail } from '#/hub/routes.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export function NewsDetailPage(_: ArgumentsOf<typeof HubNewsDetail>) {
  return (
    <PageFrame>
      <UnfinishedPage />
    </PageFrame>
  )
}
