import { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { Complete } from '#/framework/vq/progress.ts'
import { Success } from '#/framework/vq/result.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useService } from '#/framework/vq/use_service.ts'
import type { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'

/** For a list of what followed authors write: once it has loaded, nothing in it is new any more. */
export function useCleanFollowDot(
  { pagingProgress }: Pick<RxPagingBloc<never>, 'pagingProgress'>,
  isOfFollowed = () => true,
): void {
  const redDotService = useService(IRedDotService)
  // Only the newest load completes: that of a former choice tells nothing.
  useListen(pagingProgress, (progress) => {
    if (progress instanceof Complete && progress.result instanceof Success && isOfFollowed())
      redDotService.clean(RedDotType.prospectFollow)
  })
}
