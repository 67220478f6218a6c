import { currentTexts } from '#/core/intl/texts.ts'
import { publishTexts } from '#/forum/intl/publish_texts.ts'
import { useBackHandler, useClose } from '#/framework/vq_router2/use_router.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'

interface Writing {
  /** Whether the user has entered anything that would be lost. */
  hasInput(): boolean
  throwAway(): void
}

/** Asks the author for a confirmation before the page closes, if anything would be lost. */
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
