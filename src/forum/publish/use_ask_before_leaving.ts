import { currentTexts } from '#/core/intl/texts.ts'
import { publishTexts } from '#/forum/intl/publish_texts.ts'
import { useBackHandler, useClose } from '#/framework/vq_router2/use_router.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'

interface Writing {
  /** Something would be lost. */
  hasInput(): boolean
  throwAway(): void
}

/** Every way back asks the author first when he has entered something. */
export function useAskBeforeLeaving({ hasInput, throwAway }: Writing): void {
  const close = useClose()
  useBackHandler(true, async () => {
    if (hasInput()) {
      const answer = await ConfirmDialog.simple(currentTexts(publishTexts).forumPublishExitTips)
      if (answer !== ConfirmDialogResult.confirm) return
      throwAway()
    }
    close()
  })
}
