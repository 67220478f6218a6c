import { useRef } from 'react'
import { IRedDotService } from '#/core/contract/red_dot_service.ts'
import type { RedDotType } from '#/core/type/red_dot_type.ts'
import { Complete } from '#/framework/vq/progress.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useService } from '#/framework/vq/use_service.ts'
import type { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'

/**
 * Removes the red dot for new entries in a list when the first page of the list has loaded. Further pages only have
 * older entries.
 */
export function useCleanRedDot(
  type: RedDotType,
  bloc: Pick<RxPagingBloc<never>, 'pagingProgress' | 'isOutdated'>,
  isSeen = () => true,
): void {
  const redDotService = useService(IRedDotService)
  const wasOutdated = useRef(false)
  useListen(bloc.pagingProgress, (progress) => {
    if (progress instanceof Complete && wasOutdated.current && !bloc.isOutdated && isSeen())
      redDotService.clean(type)
    wasOutdated.current = bloc.isOutdated
  })
}
