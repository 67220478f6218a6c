/*
 * Connects the shared `FollowButton` to the plan service. The button gets the author's id, the
 * current state from `isFocus` and a `request` callback that calls `followUser` with the wanted
 * state. Nothing is stored here, so what is shown as followed depends on the `author` passed in.
 */
import { FollowButton } from '#/account/view/follow_button.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { rowTexts } from '#/plan/intl/row_texts.ts'
import type { AuthorModel } from '#/plan/model/planner_models.ts'
import { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'

interface Props {
  author: AuthorModel
  isFilled?: boolean
}

/**
 * Follows an author of plans. The view that owns `author` must listen to `IFollowUserService` to learn of the change.
 */
export function FollowPlannerButton({ author: { id, isFocus }, isFilled }: Props) {
  const texts = useTexts(rowTexts)
  // `getRequired` takes the service from the container, so a view that shows this button needs
  // `IPlanRemoteService` registered.
  const service = useBloc((it) => it.getRequired(IPlanRemoteService))
  return (
    <FollowButton
      userId={id}
      kind={FollowedUserType.plan}
      isFollowed={isFocus}
      request={(isOn) => service.followUser(id, isOn)}
      titles={{ follow: texts.planFollowButtonTitle, followed: texts.planFollowingButtonTitle }}
      isFilled={isFilled}
    />
  )
}
