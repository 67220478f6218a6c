import { useState } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { isRefusal } from '#/core/http/to_result.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { StatusButton } from '#/ui/view_kit/control/status_button.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

interface Props {
  /** The person's id. For the kind `prospect` it is an author's tag. */
  userId: number
  kind: FollowedUserType
  /**
   * Whether the person is followed now. A change comes through `IFollowUserService`, which tells all pages; the parent
   * must listen to it.
   */
  isFollowed: boolean
  /** Asks the servers to follow or unfollow the person. It is sent a second time if its answer is lost. */
  request: (isFollowed: boolean) => Promise<Result>
  /**
   * Called after a change, instead of `IFollowUserService`. For a button that doesn't follow, but does something else
   * about a person.
   */
  onChanged?: (isFollowed: boolean) => void
  /** Asks the user for a confirmation before the person is unfollowed. */
  confirmUnfollow?: () => Promise<boolean>
  /** The button's text before and after the person is followed. */
  titles: { readonly follow: string; readonly followed: string }
  isFilled?: boolean
  minWidth?: number
}

/**
 * The button that follows a person or unfollows them. It opens the login page if nobody is logged in. The user themselves
 * get no button.
 */
export function FollowButton(props: Props) {
  const { userId, kind, isFollowed, request, onChanged, confirmUnfollow, titles, ...look } = props
  const { currentUser, isLogged, checkAndLogin } = useUserLoginStatus()
  const { user } = useService(IUserLoginManager)
  const followUserService = useService(IFollowUserService)
  const { showResultMessage } = usePrompt()
  const [isBusy, setIsBusy] = useState(false)
  // The tags of experts are no user ids.
  if (kind !== FollowedUserType.prospect && userId === currentUser?.userId) return null

  async function change() {
    if (isFollowed && confirmUnfollow && !(await confirmUnfollow())) return
    const followerId = user.value?.userId
    const isSameUser = () => user.value?.userId === followerId
    setIsBusy(true)
    let result = await request(!isFollowed)
    // The answer is lost, but the server may have done it. The button would then go on offering the same.
    if (result instanceof Failure && !isRefusal(result) && isSameUser()) result = await request(!isFollowed)
    const tell = onChanged ?? ((isFollowed) => followUserService.setFollowUser({ userId, kind, isFollowed }))
    // The answer doesn't concern another user who has logged in meanwhile.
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
