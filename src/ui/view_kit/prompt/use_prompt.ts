import { useContext, useEffect, useRef, useState } from 'react'
import { IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { FailureExt } from '#/core/http/failure_ext.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ServicesContext } from '#/framework/vq/use_service.ts'
import { ConfirmDialog } from '#/ui/view_kit/dialog/confirm_dialog.tsx'

interface ShowOptions {
  /** Shown in a dialog that has to be confirmed, in place of the message. */
  alert?: string
  /** In place of the app's own. */
  toastService?: IToastService
}

interface ResultOptions extends Pick<ShowOptions, 'toastService'> {
  /** For a success that brings no message of its own. */
  successMessage?: string
  failureMessage?: string
}

/** A page's way to tell how something went. Each can be handed out on its own, and stays the same. */
export interface PromptState {
  show(message?: string, options?: ShowOptions): void
  /** For whatever a load or a stream throws: `bloc.load(showMessage)`. */
  showMessage(value: unknown): void
  showResultMessage(result: Result<unknown>, options?: ResultOptions): void
}

/** Prompts that fall silent once the view has gone. */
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
      if (value instanceof Success || value instanceof Failure) prompt.showResultMessage(value)
      else prompt.show(value instanceof Error ? FailureExt.explain(value) : String(value))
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
