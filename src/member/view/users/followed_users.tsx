/*
 * Lists followed users page by page, each with a link to their home page and a button that follows
 * or unfollows them. The rows come from a `MyFollowedBloc` made for the view's kind, and the
 * button's request goes back to the same bloc. The kind also decides which page the link opens.
 */
import { FollowButton } from '#/account/view/follow_button.tsx'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import { MyFollowedBloc } from '#/member/bloc/my_followed_bloc.ts'
import { followTexts } from '#/member/intl/follow_texts.ts'
import type { UserRecordModel } from '#/member/model/my_follow_model.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { PersonalHomePage } from '#/pages/forum.ts'
import { GuessUserHome } from '#/pages/guess.ts'
import { PlanAuthorHome } from '#/pages/plan.ts'
import { ProspectAuthorHome } from '#/pages/prospect.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { drawInPlace } from '#/ui/view_kit/list/draw_in_place.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './followed_users.module.css'

/**
 * The last line takes forum and whatever the tests above it let through, so a new kind would open
 * the personal home page until it gets a line of its own. For example, the kind plan with the id 7
 * leads to `/planauthorhome?authorId=7`.
 */
function pageOf(kind: FollowedUserType, id: number): RouterPage {
  if (kind === FollowedUserType.prospect)
    return new ProspectAuthorHome({ authorTagId: id, isFromChatRoom: false })
  if (kind === FollowedUserType.plan) return new PlanAuthorHome({ authorId: id })
  if (kind === FollowedUserType.guess) return new GuessUserHome({ userId: id })
  return new PersonalHomePage({ userId: id })
}

/**
 * The followed users of one kind. Give each kind a view of its own, or the answers for one kind would show under
 * another.
 */
export function FollowedUsers({ kind }: { kind: FollowedUserType }) {
  const texts = useTexts(followTexts)
  // The bloc takes `kind` once, in its constructor, while the links and buttons below read the
  // property on each render. If the kind changed within one view, the two could disagree.
  const bloc = useBloc(
    (it) => new MyFollowedBloc(kind, it.getRequired(IMemberService), it.getRequired(IFollowUserService)),
  )
  // The follow button stands beside the link and not inside it, so following someone doesn't also
  // open their page. Rows are keyed by `userId`, which relies on a user appearing once in the
  // list.
  return (
    <PagingView bloc={bloc}>
      {(users) => (
        <div className={styles.users}>
          <VirtualList items={users} itemKey={({ userId }) => userId} estimateHeight={() => 64} gap={6}>
            {({ userId, userName, headerPic, descList, isFollowed }) => (
              <div key={userId} className={styles.user}>
                <PageLink className={styles.person} page={pageOf(kind, userId)}>
                  <UserPicture path={headerPic} size={44} />
                  <span className={styles.about}>
                    <span className={styles.name}>{userName}</span>
                    {descList.length > 0 && <Records records={descList} />}
                  </span>
                </PageLink>
                <FollowButton
                  userId={userId}
                  kind={kind}
                  isFollowed={isFollowed}
                  request={(isFollow) => bloc.toggleFollow(userId, isFollow)}
                  titles={{ follow: texts.meFollow, followed: texts.meFollowed }}
                  isFilled
                  minWidth={62}
                />
              </div>
            )}
          </VirtualList>
        </div>
      )}
    </PagingView>
  )
}

/**
 * Either part of a record can be missing, and an empty text draws no element. The elements are
 * spans because they stand inside the span of the row's link, where HTML allows no block elements.
 */
const Records = ({ records }: { records: readonly UserRecordModel[] }) => (
  <span className={styles.records}>
    {drawInPlace(records, ({ redText, otherText }) => (
      <span className={styles.record}>
        {redText && <b>{redText}</b>}
        {otherText && <span>{otherText}</span>}
      </span>
    ))}
  </span>
)
