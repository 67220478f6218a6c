import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export const QrCodeScannerPage = (_: { prefix: string }) => (
  <PageFrame>
    <UnfinishedPage />
  </PageFrame>
)
