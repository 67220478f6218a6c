import { useTexts } from '#/core/intl/texts.ts'
import { identityTexts } from '#/member/intl/identity_texts.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export function IdentifyVerificationPage() {
  const texts = useTexts(identityTexts)
  return (
    <PageFrame title={texts.meIdentifyVerificationPageTitle}>
      <UnfinishedPage />
    </PageFrame>
  )
}
