import { useRef } from 'react'
import { filter, firstValueFrom } from 'rxjs'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import type { ArrangedEntry } from '#/framework/vq_router2/arrange.ts'
import { Layer } from '#/framework/vq_router2/layer.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { IdentifyVerification } from '#/pages/member.ts'
import { postTexts } from '#/post/intl/post_texts.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'

const hasNoToast = (screen: readonly ArrangedEntry[]) =>
  screen.every(({ entry }) => !(entry instanceof Layer && entry.options.level === 'toast'))

/**
 * Only users who have proved their identity may publish. The returned function asks all others to do so, and resolves
 * to whether the user may publish now.
 */
export function useIdentityCheck(): () => Promise<boolean> {
  const { user } = useService(ICurrentUserService)
  const router = useRouter()
  const running = useRef<Promise<boolean>>(undefined)
  const isVerified = () => user.value?.isBindIdNumber === true
  async function check(): Promise<boolean> {
    if (isVerified()) return true
    // The user may have just logged in for this. The message about that would lie on the question.
    const page = router.stack.at(-1)
    await firstValueFrom(router.screen.pipe(filter(hasNoToast)))
    if (router.stack.at(-1) !== page) return false
    const answer = await ConfirmDialog.simple(currentTexts(postTexts).identifyVerificationTips)
    if (answer === ConfirmDialogResult.confirm) await router.navigate(new IdentifyVerification())
    return isVerified()
  }
  // The user may tap several times before the question comes.
  return () => {
    running.current ??= check().finally(() => {
      running.current = undefined
    })
    return running.current
  }
}
