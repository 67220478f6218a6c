/*
 * Loads one ranking page by page and draws it as a virtual list of predictor rows. The bloc asks
 * the guess service with the sport, type and filter from the props, and PagingView hands the
 * loaded users on to the list. Besides the first load, the hook for the user and an event on the
 * refresh bus can bring new data.
 */
import { useContext } from 'react'
import { EMPTY } from 'rxjs'
import { useReloadForUser } from '#/account/hook/use_reload_for_user.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { RefreshEventBusContext } from '#/core/service/refresh_event_bus.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { rowTexts } from '#/guess/intl/row_texts.ts'
import { IGuessRemoteService, type UserRankingQuery } from '#/guess/service/guess_remote_service.ts'
import { GuessDescWidget } from '#/guess/view/guess_desc_widget.tsx'
import { RankedPredictorRow } from '#/guess/view/predictor_rows.tsx'
import { PredictorsBloc } from '#/guess/view/predictors_bloc.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

/** One ranking. Give each ranking a `key` of its own, or predictors of the previous one would appear in the next. */
export function UserRankingWidget({ type, sportsType, hasGuess }: UserRankingQuery) {
  const { gusUserDataNameWinRate } = useTexts(rowTexts)
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))
  // The loader captures type, sportsType and hasGuess at the time the bloc is created. Changed
  // props therefore reach the request only through a new mount, which the keys set by the parent
  // bring about.
  const bloc = useBloc(
    (it) =>
      new PredictorsBloc(it.getRequired(IFollowUserService), (pageIndex) =>
        service.getUserRanking({ type, sportsType, hasGuess }, pageIndex),
      ),
  )
  // Hooks must run on every render, so without a bus in the context the listener gets EMPTY, which
  // completes without an event.
  useReloadForUser(bloc)
  // After a reset of their record the user is no longer ranked.
  useListen(useContext(RefreshEventBusContext)?.stream ?? EMPTY, () => void bloc.reload())
  return (
    <PagingView bloc={bloc} top={<GuessDescWidget state={bloc.pagingEmptyState} />}>
      {(users) => (
        <VirtualList items={users} itemKey={({ userId }) => userId} estimateHeight={() => 64} hasDividers>
          {(user) => (
            <RankedPredictorRow
              key={user.userId}
              user={user}
              type={type}
              valueName={gusUserDataNameWinRate}
            />
          )}
        </VirtualList>
      )}
    </PagingView>
  )
}
