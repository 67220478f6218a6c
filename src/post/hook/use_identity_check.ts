import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { IdentifyVerification } from '#/pages/member.ts'
import { postTexts } from '#/post/intl/post_texts.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'

/**
 * Only users who have proved their identity may publish. The returned function asks all others to do so, and resolves
 * to whether the user may publish now.
 */
export function useIdentityCheck(): () => Promise<boolean> {
  const { user } = useService(ICurrentUserService)
  const router = useRouter()
  const isVerified = () => user.value?.isBindIdNumber === true
  return async () => {
    if (isVerified()) return true
    const answer = await ConfirmDialog.simple(currentTexts(postTexts).identifyVerificationTips)
    if (answer === ConfirmDialogResult.confirm) await router.navigate(new IdentifyVerification())
    return isVerified()
  }
}
