import { useTexts } from '#/core/intl/texts.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { messageTexts } from '#/message/intl/message_texts.ts'
import type { SenderMessageSetting } from '#/message/routes.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export function SenderMessageSettingPage(_: ArgumentsOf<typeof SenderMessageSetting>) {
  return (
    <PageFrame title={useTexts(messageTexts).msgSettingPageTitle}>
      <UnfinishedPage />
    </PageFrame>
  )
}
