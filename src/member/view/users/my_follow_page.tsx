import { useTexts } from '#/core/intl/texts.ts'
import { followTexts } from '#/member/intl/follow_texts.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export function MyFollowPage() {
  const texts = useTexts(followTexts)
  return (
    <PageFrame title={texts.meFollowedTitle}>
      <UnfinishedPage />
    </PageFrame>
  )
}
