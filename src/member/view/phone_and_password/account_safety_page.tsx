import { useTexts } from '#/core/intl/texts.ts'
import { personalFileTexts } from '#/member/intl/personal_file_texts.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export function AccountSafetyPage() {
  const texts = useTexts(personalFileTexts)
  return (
    <PageFrame title={texts.meAccountSafetyPageTitle}>
      <UnfinishedPage />
    </PageFrame>
  )
}
