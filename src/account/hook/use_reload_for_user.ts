import { useEffect } from 'react'
import { ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import { useService } from '#/framework/vq/use_service.ts'
import type { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'

/**
 * Loads a list again when another user logs in, because each user sees it differently. After a login the guest's rows
 * stay until the answer comes, so that the user finds the row they have tapped. Rows that were shown to another user
 * disappear at once.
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
