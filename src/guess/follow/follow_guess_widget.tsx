/*
 * Shows the paged predictions for one sport and decides when they load again. One bloc is shared
 * by the paging view, the payment callback, the renewal on return and the red dot, so they work on
 * the same list. Two things can reload it when the user comes back: `useRenewOnReturn`, if the
 * list is at its top, and `useRedDot`, if a dot is waiting. An empty list gets recommended
 * predictors of the same sport below it.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { FollowedGuessListBloc } from '#/guess/follow/followed_blocs.ts'
import { useRenewOnReturn } from '#/guess/follow/use_renew_on_return.ts'
import { usePayGuess } from '#/guess/pay/use_pay_guess.ts'
import { RandomHotUserWidget } from '#/guess/random_hot_user/random_hot_user_widget.tsx'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { GuessDescWidget } from '#/guess/view/guess_desc_widget.tsx'
import { PredictionCard } from '#/guess/view/prediction_rows.tsx'
import { useCleanRedDot } from '#/ui/view/use_clean_red_dot.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import { useOnReturn } from '#/ui/view_kit/visibility/use_on_return.ts'

/** The newest predictions of the predictors whom the user follows. Give each sport a `key` of its own. */
export function FollowGuessWidget({ sportsType }: { sportsType: SportsType }) {
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))
  // The page loader keeps the `sportsType` of the render that created the bloc, hence the `key`
  // for each sport. The language is read from its subject on each page request, so a change
  // applies from the next request on. Without a language the request uses Mandarin.
  const bloc = useBloc((it) => {
    const { languageType } = it.getRequired(IAppService)
    return new FollowedGuessListBloc(it.getRequired(IFollowUserService), (pageIndex) =>
      service.getFollowedGuessInfoPaging(languageType.value ?? LanguageType.mandarin, sportsType, pageIndex),
    )
  })
  const onPay = usePayGuess(bloc)
  useRedDot(bloc)
  return (
    <PagingView
      bloc={bloc}
      ref={useRenewOnReturn(bloc)}
      top={<GuessDescWidget state={bloc.pagingEmptyState} />}
      belowEmpty={<RandomHotUserWidget sportsType={sportsType} />}
    >
      {(predictions) => (
        <VirtualList items={predictions} itemKey={({ key }) => key} estimateHeight={() => 130} gap={6}>
          {(info) => <PredictionCard info={info} onPay={onPay} />}
        </VirtualList>
      )}
    </PagingView>
  )
}

/**
 * Removes the red dot of the tab when the user has seen the new predictions. If there is a dot when the user returns,
 * the list loads again and keeps its place.
 */
function useRedDot(bloc: FollowedGuessListBloc): void {
  const redDotService = useService(IRedDotService)
  const isVisible = useIsPageVisible()
  // The dot depends on visibility too, because a list that loads behind another page hasn't been
  // seen by the user.
  useCleanRedDot(RedDotType.guessFollow, bloc, () => isVisible)
  useOnReturn(() => {
    // The dots are read at the moment of return and not subscribed to, so a dot that arrives while
    // the user stays here doesn't start a reload through this hook. Dots of other types are
    // ignored.
    if (redDotService.redDotListController.value.some(({ type }) => type === RedDotType.guessFollow))
      void bloc.reloadPages()
  })
}
