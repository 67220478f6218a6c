import { useTexts } from '#/core/intl/texts.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { checkInTexts } from '#/wallet/intl/check_in_texts.ts'

export function CheckInPage() {
  const texts = useTexts(checkInTexts)
  return (
    <PageFrame title={texts.meMineMainItemCheckIn}>
      <UnfinishedPage />
    </PageFrame>
  )
}
