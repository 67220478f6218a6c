import { useBackHandler, useClose } from '#/framework/vq_router2/use_router.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'

interface Writing {
  /** Whether the user has entered anything that would be lost. */
  hasInput(): boolean
  question: string
  throwAway?(): void
}

/** Asks the user for a confirmation before the page closes, if anything would be lost. */
export function useAskBeforeLeaving({ hasInput, question, throwAway }: Writing): void {
  const close = useClose()
  useBackHandler(true, async () => {
    if (hasInput()) {
      const answer = await ConfirmDialog.simple(question)
      if (answer !== ConfirmDialogResult.confirm) return
      throwAway?.()
    }
    close()
  })
}
