/*
 * Supplies a hub tab with its paged list and a timer that keeps it fresh. The page loader calls
 * the caller's `fetch` with the shared remote service, and the bloc and the scroller ref both go
 * to the periodic refresh and back to the caller.
 */
import { type RefObject, useRef } from 'react'
import type { Paging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import type { HubMainBloc } from '#/hub/main/hub_main_bloc.ts'
import { IHubRemoteService } from '#/hub/service/hub_remote_service.ts'
import { usePeriodicRefresh } from '#/ui/view_kit/refresh/use_periodic_refresh.ts'

const refreshSeconds = 600

/** The list of a tab, and the `ref` for its `PagingView`. The hot matches above it are refreshed together with it. */
export function useHubList<T>(
  hub: HubMainBloc,
  keyOf: (item: T) => unknown,
  fetch: (service: IHubRemoteService, pageIndex?: number) => Promise<Result<Paging<T>>>,
): [bloc: PagingBloc<T>, scroller: RefObject<HTMLDivElement | null>] {
  const service = useBloc((it) => it.getRequired(IHubRemoteService))
  const bloc = useBloc(() => new PagingBloc(keyOf, (pageIndex) => fetch(service, pageIndex)))
  const scroller = useRef<HTMLDivElement>(null)
  usePeriodicRefresh(scroller, refreshSeconds, bloc, () => {
    // `void` leaves this load unawaited, so the returned promise follows the reload of the list
    // alone.
    void hub.hotMatchs.load()
    return bloc.reload()
  })
  return [bloc, scroller]
}
