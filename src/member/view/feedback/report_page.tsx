import { useTexts } from '#/core/intl/texts.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { feedbackTexts } from '#/member/intl/feedback_texts.ts'
import type { Report } from '#/pages/member.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export function ReportPage(_: ArgumentsOf<typeof Report>) {
  const texts = useTexts(feedbackTexts)
  return (
    <PageFrame title={texts.meReportTitle}>
      <UnfinishedPage />
    </PageFrame>
  )
}
