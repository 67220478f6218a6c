import { useState } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { isRefusal } from '#/core/http/to_result.ts'
import type { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { StatusButton } from '#/ui/view_kit/control/status_button.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

interface Props {
  /** In the ids of the kind: an author's tag where it is `prospect`. */
  userId: number
  kind: FollowedUserType
  /** Whoever holds it hears of a change from `IFollowUserService`, as all other pages do. */
  isFollowed: boolean
  /** Asks the servers to follow him, or no longer. It is sent again when its answer is lost. */
  request: (isFollowed: boolean) => Promise<Result>
  /** Hears of a change in place of `IFollowUserService`, for a button that does something else about him. */
  onChanged?: (isFollowed: boolean) => void
  /** Asked before he is followed no longer. */
  confirmUnfollow?: () => Promise<boolean>
  /** What it says before and after. */
  titles: { readonly follow: string; readonly followed: string }
  isFilled?: boolean
  minWidth?: number
}

/** Follows somebody, and unfollows him. Who isn't logged in gets the login page. */
export function FollowButton(props: Props) {
  const { userId, kind, isFollowed, request, onChanged, confirmUnfollow, titles, ...look } = props
  const { isLogged, checkAndLogin } = useUserLoginStatus()
  const { user } = useService(IUserLoginManager)
  const followUserService = useService(IFollowUserService)
  const { showResultMessage } = usePrompt()
  const [isBusy, setIsBusy] = useState(false)

  async function change() {
    if (isFollowed && confirmUnfollow && !(await confirmUnfollow())) return
    const followerId = user.value?.userId
    const isSameUser = () => user.value?.userId === followerId
    setIsBusy(true)
    let result = await request(!isFollowed)
    // The server may have done it, and then the button would offer it still.
    if (result instanceof Failure && !isRefusal(result) && isSameUser()) result = await request(!isFollowed)
    const tell = onChanged ?? ((isFollowed) => followUserService.setFollowUser({ userId, kind, isFollowed }))
    // Whoever has logged in meanwhile follows others.
    if (result instanceof Success && isSameUser()) tell(!isFollowed)
    showResultMessage(result)
    setIsBusy(false)
  }
  return (
    <StatusButton
      title={isFollowed ? titles.followed : titles.follow}
      isHighlighted={!isFollowed}
      {...look}
      isBusy={isBusy}
      onTap={() => void (isLogged ? change() : checkAndLogin())}
    />
  )
}
