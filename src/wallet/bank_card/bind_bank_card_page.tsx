import { useTexts } from '#/core/intl/texts.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { bankCardTexts } from '#/wallet/intl/bank_card_texts.ts'

export function BindBankCardPage() {
  const texts = useTexts(bankCardTexts)
  return (
    <PageFrame title={texts.meBindBankCardTitle}>
      <UnfinishedPage />
    </PageFrame>
  )
}
