/*
 * Shows the followed predictors page by page, with a row for each. The bloc gets its pages from
 * the game's service and is shared by the paging view and the renewal on return. This list has no
 * sport of its own, so the recommendations below an empty list are those for football.
 */
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { FollowedUserListBloc } from '#/guess/follow/followed_blocs.ts'
import { useRenewOnReturn } from '#/guess/follow/use_renew_on_return.ts'
import { RandomHotUserWidget } from '#/guess/random_hot_user/random_hot_user_widget.tsx'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { GuessDescWidget } from '#/guess/view/guess_desc_widget.tsx'
import { PredictorRow } from '#/guess/view/predictor_rows.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

/**
 * The predictors whom the user follows. With `hasGuess` only those who have predicted today. Give each of the two lists
 * a `key` of its own.
 */
export function FollowUserWidget({ hasGuess }: { hasGuess: boolean }) {
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))
  // The loader keeps the `hasGuess` of the render that created the bloc. If the prop changed under
  // the same `key`, further pages would still be requested with the old value.
  const bloc = useBloc(
    (it) =>
      new FollowedUserListBloc(it.getRequired(IFollowUserService), (pageIndex) =>
        service.getFollowedUserPaging(hasGuess, pageIndex),
      ),
  )
  // The `ref` must reach the element that scrolls, because its `scrollTop` decides on the renewal:
  // at 0 the list may renew, at 300 the user keeps their place.
  return (
    <PagingView
      bloc={bloc}
      ref={useRenewOnReturn(bloc)}
      top={<GuessDescWidget state={bloc.pagingEmptyState} />}
      belowEmpty={<RandomHotUserWidget sportsType={SportsType.football} />}
    >
      {(users) => (
        <VirtualList items={users} itemKey={({ userId }) => userId} estimateHeight={() => 62} hasDividers>
          {(user) => <PredictorRow key={user.userId} user={user} />}
        </VirtualList>
      )}
    </PagingView>
  )
}
