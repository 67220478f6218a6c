import { useTexts } from '#/core/intl/texts.ts'
import { feedbackTexts } from '#/member/intl/feedback_texts.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export function FeedbackPage() {
  const texts = useTexts(feedbackTexts)
  return (
    <PageFrame title={texts.meFeedbackTitle}>
      <UnfinishedPage />
    </PageFrame>
  )
}
