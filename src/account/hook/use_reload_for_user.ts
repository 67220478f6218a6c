import { useEffect } from 'react'
import { ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import { useService } from '#/framework/vq/use_service.ts'
import type { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'

/**
 * Loads a list again that each user sees differently. Whoever logs in stays at the row that he has tapped; what was shown
 * to somebody else is gone at once.
 */
export function useReloadForUser(
  bloc: Pick<RxPagingBloc<unknown, unknown>, 'beginAnew' | 'reloadPages'>,
): void {
  const currentUser = useService(ICurrentUserService)
  useEffect(() => {
    let shownTo = currentUser.user.value?.userId
    const changes = laterUserIds(currentUser).subscribe((userId) => {
      if (shownTo === undefined) void bloc.reloadPages()
      else bloc.beginAnew()
      shownTo = userId
    })
    return () => changes.unsubscribe()
  }, [bloc, currentUser])
}
