import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { SenderMessage } from '#/message/routes.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export function SenderMessagePage(_: ArgumentsOf<typeof SenderMessage>) {
  return (
    <PageFrame>
      <UnfinishedPage />
    </PageFrame>
  )
}
