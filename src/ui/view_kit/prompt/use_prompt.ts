import { useContext, useEffect, useRef, useState } from 'react'
import { IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { FailureExt } from '#/core/http/failure_ext.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ServicesContext } from '#/framework/vq/use_service.ts'
import { ConfirmDialog } from '#/ui/view_kit/dialog/confirm_dialog.tsx'

interface ShowOptions {
  /** A text that is shown instead of the message, in a dialog that the user must confirm. */
  alert?: string
  /** Replaces the app's own toasts. */
  toastService?: IToastService
}

interface ResultOptions extends Pick<ShowOptions, 'toastService'> {
  /** Shown after a success without a message of its own. */
  successMessage?: string
  failureMessage?: string
}

/** Shows the user how something went. The functions never change and can be passed on one by one. */
export interface PromptState {
  show(message?: string, options?: ShowOptions): void
  /** Takes any error or failure: `bloc.load(showMessage)`. */
  showMessage(value: unknown): void
  showResultMessage(result: Result<unknown>, options?: ResultOptions): void
}

/** Returns functions that show messages. They do nothing after the view has been unmounted. */
export function usePrompt(): PromptState {
  const isMounted = useRef(true)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
    }
  }, [])
  const services = useContext(ServicesContext)
  return useState(() => createPrompt(services, () => isMounted.current))[0]
}

function createPrompt(services: ObjectContainer, isMounted: () => boolean): PromptState {
  const prompt: PromptState = {
    show(message, { alert, toastService } = {}) {
      if (!isMounted()) return
      if (alert) void ConfirmDialog.simple(alert, { isHasCancel: false })
      else if (message) {
        const service = toastService ?? services.getRequired(IToastService)
        service.show(message, { gravity: ToastGravity.CENTER })
      }
    },
    showMessage(value) {
      if (value instanceof Error) prompt.showResultMessage(Failure.from(value))
      else if (value instanceof Success || value instanceof Failure) prompt.showResultMessage(value)
      else prompt.show(String(value))
    },
    showResultMessage(result, { successMessage, failureMessage, toastService } = {}) {
      const message =
        result instanceof Failure
          ? FailureExt.explain(result, failureMessage)
          : (result.message ?? successMessage)
      prompt.show(message, { toastService })
    },
  }
  return prompt
}
