import { useTexts } from '#/core/intl/texts.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { scanLoginTexts } from '#/member/intl/scan_login_texts.ts'
import type { ScanLoginConfirm } from '#/member/routes.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export function ScanLoginConfirmPage(_: ArgumentsOf<typeof ScanLoginConfirm>) {
  const texts = useTexts(scanLoginTexts)
  return (
    <PageFrame title={texts.meConfirmLoginTitle}>
      <UnfinishedPage />
    </PageFrame>
  )
}
