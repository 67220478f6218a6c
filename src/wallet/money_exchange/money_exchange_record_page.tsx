import { useTexts } from '#/core/intl/texts.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { moneyExchangeTexts } from '#/wallet/intl/money_exchange_texts.ts'

export function MoneyExchangeRecordPage() {
  const texts = useTexts(moneyExchangeTexts)
  return (
    <PageFrame title={texts.meMoneyExchangeRecordTitle}>
      <UnfinishedPage />
    </PageFrame>
  )
}
