/*
 * Offers three buttons whose work is done by the callbacks of the parent, which also holds the
 * selection; only its size comes in here. Deleting is guarded: with nothing selected the user gets
 * a notice, otherwise a question, and only a confirmed answer reaches `onDeleteSelected`.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import styles from './follow_query_action_bar.module.css'

interface Props {
  selectedCount: number
  onSelectAll: () => void
  onUnselectAll: () => void
  /** Called after the user has confirmed. */
  onDeleteSelected: () => void
}

/** Buttons that select the followed matches of a month and delete the selected ones. */
export function FollowQueryActionBar(props: Props) {
  const { selectedCount, onSelectAll, onUnselectAll, onDeleteSelected } = props
  const texts = useTexts(matchScoreTexts)

  const isSelectedEmpty = selectedCount === 0

  async function askToDelete() {
    if (isSelectedEmpty) {
      // Not awaited, because the notice has just one button and its answer changes nothing.
      void ConfirmDialog.simple(texts.maScFollowQueryEmptySelectedTips, { isHasCancel: false })
      return
    }
    const question = `${texts.maScFollowQueryDeleteConfirmTips}\n${texts.deletedWithNotes(selectedCount)}`
    const answer = await ConfirmDialog.simple(question)
    // Any other answer, such as a cancel, leaves the selected matches alone.
    if (answer === ConfirmDialogResult.confirm) onDeleteSelected()
  }
  return (
    <div className={styles.bar}>
      <button type="button" onClick={onSelectAll}>
        {texts.maScFollowQuerySelectAllButton}
      </button>
      <button type="button" onClick={onUnselectAll}>
        {texts.maScFollowQueryUnselectAllButton}
      </button>
      <button type="button" onClick={askToDelete}>
        {texts.maScFollowQueryDeleteSelectedButton}
      </button>
    </div>
  )
}
