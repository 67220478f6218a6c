import { useTexts } from '#/core/intl/texts.ts'
import { messageTexts } from '#/message/intl/message_texts.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export function MessagePage() {
  return (
    <PageFrame title={useTexts(messageTexts).msgMessagePageTitle}>
      <UnfinishedPage />
    </PageFrame>
  )
}
