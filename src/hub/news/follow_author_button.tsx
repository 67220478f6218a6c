/*
 * Fits the general `FollowButton` to the author of a post. It supplies the hub's labels and sends
 * a tap to `IPostService.followUser` with the author's id and the wanted state, while `isFollowed`
 * comes from the author model.
 */
import { FollowButton } from '#/account/view/follow_button.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { hubTexts } from '#/hub/intl/hub_texts.ts'
import type { AuthorModel } from '#/post/model/author_model.ts'
import { IPostService } from '#/post/service/post_service.ts'
import styles from './news_detail_page.module.css'

/** The small one stands on the author's picture. */
export function FollowAuthorButton({ author, isSmall }: { author: AuthorModel; isSmall?: boolean }) {
  const texts = useTexts(hubTexts)
  const service = useBloc((it) => it.getRequired(IPostService))
  // `isSmall` changes the wrapper's class and the minimum width, 40 instead of 60. The kind is
  // `forum` in both sizes.
  return (
    <span className={isSmall ? styles.smallFollow : styles.follow}>
      <FollowButton
        userId={author.userId}
        kind={FollowedUserType.forum}
        isFollowed={author.isFollowed}
        request={(isFollowed) => service.followUser(author.userId, isFollowed)}
        titles={{ follow: texts.hubNewDetailFollow, followed: texts.hubNewDetailFollowed }}
        isFilled
        minWidth={isSmall ? 40 : 60}
      />
    </span>
  )
}
