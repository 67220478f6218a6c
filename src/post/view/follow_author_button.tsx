/*
 * Connects the general follow button to the author of a forum post: the user id and the follow
 * state come from the author model, and a tap goes out through the post service.
 */
import { FollowButton } from '#/account/view/follow_button.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { postTexts } from '#/post/intl/post_texts.ts'
import type { AuthorModel } from '#/post/model/author_model.ts'
import { IPostService } from '#/post/service/post_service.ts'

interface Props {
  author: AuthorModel
  isFilled?: boolean
  /**
   * Without it the button is 60 wide. The caller's props are spread after that default, so a key
   * passed as undefined replaces the 60 too.
   */
  minWidth?: number
}

/** Follows the author of a post. */
export function FollowAuthorButton({ author, ...look }: Props) {
  const texts = useTexts(postTexts)
  const service = useBloc((it) => it.getRequired(IPostService))
  return (
    <FollowButton
      userId={author.userId}
      kind={FollowedUserType.forum}
      isFollowed={author.isFollowed}
      request={(isFollowed) => service.followUser(author.userId, isFollowed)}
      titles={texts}
      minWidth={60}
      {...look}
    />
  )
}
