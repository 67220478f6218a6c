import { useTexts } from '#/core/intl/texts.ts'
import { preferenceTexts } from '#/member/intl/preference_texts.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export function PrivacyManagementPage() {
  const texts = useTexts(preferenceTexts)
  return (
    <PageFrame title={texts.mePrivacyManagement}>
      <UnfinishedPage />
    </PageFrame>
  )
}
