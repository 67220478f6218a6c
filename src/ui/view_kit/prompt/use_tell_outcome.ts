import { IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import { useService } from '#/framework/vq/use_service.ts'

/** Returns a function that shows how a change went. Unlike `usePrompt`, it also works after the page has closed. */
export function useTellOutcome(): (result: Result) => void {
  const toastService = useService(IToastService)
  return (result) => {
    const message = result instanceof Failure ? FailureExt.explain(result) : result.message
    if (message) toastService.show(message, { gravity: ToastGravity.CENTER })
  }
}
