import { type FormSubmission, useFormSubmission } from '#/account/hook/use_form_submission.ts'
import { refreshUntilKnown } from '#/account/service/refresh_until_known.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import type { Result } from '#/framework/vq/result.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useReturnToLogin } from '#/member/hook/use_return_to_login.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

/** For a form that changes the user's password or phone number. After that the user has to log in again. */
export function useCredentialChange(): {
  submission: FormSubmission
  submit: (change: () => Promise<Result>) => Promise<void>
} {
  const submission = useFormSubmission()
  useReturnToLogin()
  const prompt = usePrompt()
  const loginManager = useService(IUserLoginManager)

  async function submit(change: () => Promise<Result>): Promise<void> {
    const success = await submission.submit(async (wanted) => {
      const result = await change()
      // The user has left the page and stays logged in. Their data is loaded again, because the change may show in it.
      if (wanted.aborted) void refreshUntilKnown(loginManager)
      return result
    })
    if (!success) return
    prompt.show(success.message)
    loginManager.logout()
  }
  return { submission, submit }
}
