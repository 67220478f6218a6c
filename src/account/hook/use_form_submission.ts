import { useCallback, useRef, useState } from 'react'
import { useUnmountSignal } from '#/account/hook/use_unmount_signal.ts'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { Failure, type Result, type Success } from '#/framework/vq/result.ts'

/** Undefined if there is nothing to tell, for example because the user has been asked another question instead. */
type Outcome<T> = Result<T> | undefined

export interface FormSubmission {
  readonly isBusy: boolean
  /** A sentence that says what is wrong. It goes when the user changes something. */
  readonly error: string | undefined
  showFailure(failure: Failure): void
  clearError(): void
  /**
   * Sends the form, unless it is being sent already. Returns the success. Returns undefined if the form shows what went
   * wrong, or if its page has closed. Whatever has to happen even then belongs in the request.
   */
  submit<T>(request: (wanted: AbortSignal) => Promise<Outcome<T>>): Promise<Success<T> | undefined>
}

/** The state of a form that a server has to accept. `AccountForm` shows it. */
export function useFormSubmission(ownText?: string): FormSubmission {
  const wanted = useUnmountSignal()
  const isSending = useRef(false)
  const [isBusy, setIsBusy] = useState(false)
  const [error, setError] = useState<string>()
  const clearError = useCallback(() => setError(undefined), [])
  const showFailure = (failure: Failure) => setError(FailureExt.explain(failure, ownText))
  return {
    isBusy,
    error,
    showFailure,
    clearError,
    async submit(request) {
      // The button isn't busy yet while the page asks or checks something first, so a second tap can get here.
      if (isSending.current) return undefined
      isSending.current = true
      setIsBusy(true)
      clearError()
      const outcome = await request(wanted).catch(Failure.from)
      isSending.current = false
      setIsBusy(false)
      if (wanted.aborted) return undefined
      if (!(outcome instanceof Failure)) return outcome
      showFailure(outcome)
      return undefined
    },
  }
}
