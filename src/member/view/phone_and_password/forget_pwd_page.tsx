import { useTexts } from '#/core/intl/texts.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

export function ForgetPwdPage({ title }: { title?: string }) {
  const texts = useTexts(loginTexts)
  return (
    <PageFrame title={title ?? texts.meForgetPassword}>
      <UnfinishedPage />
    </PageFrame>
  )
}
