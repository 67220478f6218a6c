import { useTexts } from '#/core/intl/texts.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { payedRecordTexts } from '#/wallet/intl/payed_record_texts.ts'

export function PayedRecordPage() {
  const texts = useTexts(payedRecordTexts)
  return (
    <PageFrame title={texts.mePayedRecordPageTitle}>
      <UnfinishedPage />
    </PageFrame>
  )
}
