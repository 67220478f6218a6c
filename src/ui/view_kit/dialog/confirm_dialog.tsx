import { type ReactNode, useRef } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { CloseLayer } from '#/framework/vq_router2/layer.ts'
import { type OpenLayer, router } from '#/framework/vq_router2/router_delegate.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import surfaces from '#/ui/theme/surface.module.css'
import { SpendButton } from '#/ui/view_kit/button/spend_button.tsx'
import { useOwnFocus } from '#/ui/view_kit/dialog/use_own_focus.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './confirm_dialog.module.css'

export enum ConfirmDialogResult {
  confirm = 'confirm',
  cancel = 'cancel',
}

interface Looks {
  title?: string
  confirmText?: string
  cancelText?: string
  /** Whether the user spends coins or tickets by confirming. */
  isSpending?: boolean
}

interface SimpleOptions extends Looks {
  isHasCancel?: boolean
  /** Checked when the user confirms. The dialog stays open if it returns false. */
  checkIsCanConfirm?: () => boolean
}

interface CreateOptions<R> extends Looks {
  /** Called when the user confirms. The dialog stays open until `close` is called. */
  onConfirm: (close: CloseLayer<R>) => void
  /** Without it, the dialog only has the button to confirm. */
  onCancelClick?: (close: CloseLayer<R>) => void
}

/**
 * A dialog with a question. A tap beside it doesn't close it. The result is undefined if the user closes it with
 * "back".
 */
export const ConfirmDialog = {
  simple(
    content: ReactNode,
    { isHasCancel = true, checkIsCanConfirm = () => true, ...looks }: SimpleOptions = {},
  ): OpenLayer<ConfirmDialogResult> {
    return ConfirmDialog.create(content, {
      ...looks,
      onConfirm: (close) => checkIsCanConfirm() && close(ConfirmDialogResult.confirm),
      onCancelClick: isHasCancel ? (close) => close(ConfirmDialogResult.cancel) : undefined,
    })
  },

  create<R>(content: ReactNode, options: CreateOptions<R>): OpenLayer<R> {
    return router.showLayer<R>((close) => <Dialog {...options} content={content} close={close} />, {
      closedBy: 'back',
    })
  },
}

interface DialogProps<R> extends CreateOptions<R> {
  content: ReactNode
  close: CloseLayer<R>
  /** Whether the confirmed action is running. */
  isBusy?: boolean
}

/** The dialog without its layer. It is used when a layer contains a form. */
export function Dialog<R>({
  content,
  close,
  isBusy = false,
  onConfirm,
  onCancelClick,
  title,
  confirmText,
  cancelText,
  isSpending = false,
}: DialogProps<R>) {
  const texts = useTexts(widgetTexts)
  const ConfirmButton = isSpending ? SpendButton : 'button'
  const dialog = useRef<HTMLDivElement>(null)
  useOwnFocus(dialog)
  return (
    <div
      ref={dialog}
      className={`${surfaces.dialog} ${styles.dialog}`}
      role="alertdialog"
      aria-modal
      aria-label={title || texts.dialogTitle}
      tabIndex={-1}
    >
      {title && <h2 className={surfaces.dialogTitle}>{title}</h2>}
      <div className={surfaces.dialogContent}>{content}</div>
      <div className={surfaces.dialogActions}>
        {onCancelClick && (
          <button type="button" className={surfaces.dialogCancel} onClick={() => onCancelClick(close)}>
            {cancelText ?? texts.cancel}
          </button>
        )}
        <ConfirmButton
          type="button"
          className={surfaces.dialogAction}
          disabled={isBusy}
          aria-busy={isBusy}
          onClick={() => onConfirm(close)}
        >
          {isBusy ? <Spinner size={16} /> : (confirmText ?? texts.confirm)}
        </ConfirmButton>
      </div>
    </div>
  )
}
