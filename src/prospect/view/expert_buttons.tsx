/*
 * Provides two switches for an expert, one to follow and one for notifications, both built on the
 * same FollowButton. Each turns the button's on or off into a FollowPushType and sends it through
 * the one remote method followOrPushAuthor. Neither keeps the new state in `author`: the displayed
 * value comes from the owner's model.
 */
import { FollowButton } from '#/account/view/follow_button.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { authorHomeTexts } from '#/prospect/intl/author_home_texts.ts'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { IPushAuthorService } from '#/prospect/service/push_author_service.ts'
import { FollowPushType } from '#/prospect/type/follow_push_type.ts'

interface Props {
  author: AuthorModel
  isFilled?: boolean
}

interface FollowProps extends Props {
  /**
   * Reaches FollowButton untouched through the rest props. The notification switch takes no such
   * question.
   */
  confirmUnfollow?: () => Promise<boolean>
}

/** Follows an expert. The view that owns `author` must listen to `IFollowUserService` to learn of the change. */
export function FollowExpertButton({ author: { id, isFocus }, ...rest }: FollowProps) {
  const texts = useTexts(authorHomeTexts)
  const service = useBloc((it) => it.getRequired(IProspectRemoteService))
  // `author` is taken apart above, so the rest holds just isFilled and confirmUnfollow and can't
  // replace the props set here.
  return (
    <FollowButton
      userId={id}
      kind={FollowedUserType.prospect}
      isFollowed={isFocus}
      request={(isOn) =>
        service.followOrPushAuthor(id, isOn ? FollowPushType.follow : FollowPushType.cancelFollow)
      }
      titles={{ follow: texts.prAuthorFollowButton, followed: texts.prAuthorFollowedButton }}
      {...rest}
    />
  )
}

/**
 * Turns the notifications about an expert's new articles on or off. The view that owns `author` must listen to
 * `IPushAuthorService` to learn of the change.
 */
export function PushExpertButton({ author: { id, isPush }, isFilled }: Props) {
  const texts = useTexts(authorHomeTexts)
  const service = useBloc((it) => it.getRequired(IProspectRemoteService))
  const pushAuthorService = useService(IPushAuthorService)
  // Here isFollowed carries isPush, not whether the expert is followed. Turning it on sends
  // FollowPushType.push, and onChanged then announces { authorTagId: id, isPush: true }. Without
  // that announcement, views that listen to IPushAuthorService would keep the old value.
  return (
    <FollowButton
      userId={id}
      kind={FollowedUserType.prospect}
      isFollowed={isPush}
      request={(isOn) =>
        service.followOrPushAuthor(id, isOn ? FollowPushType.push : FollowPushType.cancelPush)
      }
      onChanged={(isOn) => pushAuthorService.setPushAuthor({ authorTagId: id, isPush: isOn })}
      titles={{ follow: texts.prAuthorPushText, followed: texts.prAuthorPushedText }}
      isFilled={isFilled}
    />
  )
}
