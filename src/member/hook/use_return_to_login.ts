import { useState } from 'react'
import type { SentForm } from '#/account/hook/use_sent_form.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { Login } from '#/pages/member.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

/** For a form that may end the login of whoever sends it: he can log in anew at once. */
export function useReturnToLogin(sent: SentForm): void {
  const { loginEnded } = useTexts(loginTexts)
  const prompt = usePrompt()
  const router = useRouter()
  const { user } = useService(IUserLoginManager)
  const [wasLogged] = useState(user.value !== undefined)
  useListen(user, (current) => {
    if (!wasLogged || current) return
    // The change was made, but its answer lost. The form with the error may go with the login.
    if (sent.error) prompt.show(loginEnded)
    void router.navigate(new Login())
  })
}
