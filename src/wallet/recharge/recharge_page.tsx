import { useTexts } from '#/core/intl/texts.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { rechargeTexts } from '#/wallet/intl/recharge_texts.ts'

export function RechargePage() {
  const texts = useTexts(rechargeTexts)
  return (
    <PageFrame title={texts.rcGeneralPageTitle}>
      <UnfinishedPage />
    </PageFrame>
  )
}
