/*
 * Shows a bell that follows `isPush` of the loaded user and keeps no copy of it. A press goes
 * through the login and a check for the own page to the bloc, which sends the change and loads the
 * user again. The new `person` then changes the bell.
 */
import { Bell, BellRing } from 'lucide-react'
import { useState } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { personalHomepageTexts } from '#/forum/intl/personal_homepage_texts.ts'
import type { PersonalHomePageModel } from '#/forum/model/user_models.ts'
import type { PersonalHomePageBloc } from '#/forum/personal_homepage/personal_home_page_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import bars from '#/ui/theme/bar.module.css'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

interface Props {
  bloc: PersonalHomePageBloc
  person: PersonalHomePageModel
}

/** Turns the notifications about another user's new topics on or off. */
export function PushButton({ bloc, person: { userId, isPush } }: Props) {
  const texts = useTexts(personalHomepageTexts)
  const { checkAndLogin } = useUserLoginStatus()
  const { showResultMessage } = usePrompt()
  const { user } = useService(ICurrentUserService)
  // A function, because `change` asks again after the login. A value from the render would still
  // describe the user from before it.
  const isOwnPage = () => user.value?.userId === userId
  // Presses are ignored while this is true, so that two requests can't overlap.
  const [isBusy, setIsBusy] = useState(false)
  // The value isn't used here, but the subscription renders the button again when the reader logs
  // in or out. As a hook, it must stay above the early return.
  useSubject(user)
  if (isOwnPage()) return null

  // Asks for the opposite of the `isPush` on show: false sends true. Without a login nothing is
  // sent.
  async function change() {
    setIsBusy(true)
    // The login may have shown that this is the user's own homepage.
    if ((await checkAndLogin()) && !isOwnPage()) showResultMessage(await bloc.pushUser(!isPush))
    setIsBusy(false)
  }
  return (
    <button
      type="button"
      className={bars.iconButton}
      aria-label={texts.newTopicNotice}
      aria-pressed={isPush}
      aria-busy={isBusy}
      onClick={() => !isBusy && void change()}
    >
      {isBusy ? <Spinner size={20} /> : isPush ? <BellRing size={20} /> : <Bell size={20} />}
    </button>
  )
}
