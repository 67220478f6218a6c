import { currentTexts } from '#/core/intl/texts.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { ForgetPassword } from '#/member/routes.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'

/** Tells the user that the server finds their password too old, and offers to change it. */
export async function askToChangePassword(message: string): Promise<void> {
  const answer = await ConfirmDialog.simple(message)
  if (answer !== ConfirmDialogResult.confirm) return
  void router.navigate(new ForgetPassword({ title: currentTexts(loginTexts).meModifyPasswordPageTitle }))
}
