/*
 * Shows the followed authors as cards inside ForUsers. FollowedAuthorsBloc loads the pages,
 * PagingView filters the loaded authors by isFollowed, and CardList draws what remains.
 */
import { useRenewAtTop } from '#/account/hook/use_renew_at_top.ts'
import { ForUsers } from '#/account/view/for_users.tsx'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { AuthorCard } from '#/plan/list/author_card.tsx'
import { CardList } from '#/plan/list/card_list.tsx'
import { FollowedAuthorsBloc } from '#/plan/list/followed_authors_bloc.ts'
import { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'

/** The authors of plans whom the user follows. */
export const FollowedAuthorsTab = () => (
  <ForUsers>
    <FollowedAuthors />
  </ForUsers>
)

/**
 * Kept apart from the tab so that the bloc is created by a child of ForUsers, not by the tab
 * itself.
 */
function FollowedAuthors() {
  const bloc = useBloc(
    (it) => new FollowedAuthorsBloc(it.getRequired(IPlanRemoteService), it.getRequired(IFollowUserService)),
  )
  // Each author arrives with isFollowed set to true, so the filter drops only those whose flag has
  // changed since loading. The cards carry no rank, because the order here is not a ranking.
  return (
    <PagingView bloc={bloc} ref={useRenewAtTop(bloc)} filter={({ isFollowed }) => isFollowed}>
      {(authors) => (
        <CardList items={authors} itemKey={({ id }) => id} height={94}>
          {(author) => <AuthorCard author={author} />}
        </CardList>
      )}
    </PagingView>
  )
}
