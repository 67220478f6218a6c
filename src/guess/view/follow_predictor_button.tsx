/*
 * Connects the general follow button to the game: it supplies the kind of user, the titles and the
 * request to the game's service. It keeps no state of its own, so the button changes when a new
 * `isFollowed` is passed in.
 */
import { FollowButton } from '#/account/view/follow_button.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { rowTexts } from '#/guess/intl/row_texts.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'

interface Props {
  /**
   * Only these two fields are needed, so a whole `UserHomeModel` can be passed.
   */
  user: { readonly userId: number; readonly isFollowed: boolean }
  isFilled?: boolean
}

/** Follows a predictor. The view that owns `user` must listen to `IFollowUserService` to learn of the change. */
export function FollowPredictorButton({ user: { userId, isFollowed }, isFilled }: Props) {
  const texts = useTexts(rowTexts)
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))
  return (
    <FollowButton
      userId={userId}
      kind={FollowedUserType.guess}
      isFollowed={isFollowed}
      request={(isOn) => service.setIsFollow(userId, isOn)}
      titles={{ follow: texts.gusFollowButton, followed: texts.gusFollowedButton }}
      isFilled={isFilled}
      minWidth={60}
    />
  )
}
