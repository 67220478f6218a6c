import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { ledgerTexts } from '#/wallet/intl/ledger_texts.ts'

export function MoneyExchangeDetailPage() {
  const texts = useTexts(ledgerTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  return (
    <PageFrame title={texts.meMoneyExchangeDetailTitle(unit)}>
      <UnfinishedPage />
    </PageFrame>
  )
}
