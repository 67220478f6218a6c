import { type RefObject, useRef } from 'react'
import type { Paging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import type { HubMainBloc } from '#/hub/main/hub_main_bloc.ts'
import { IHubRemoteService } from '#/hub/service/hub_remote_service.ts'
import { usePeriodicRefresh } from '#/ui/view_kit/refresh/use_periodic_refresh.ts'

const refreshSeconds = 600

/**
 * The list of a tab, and the `ref` for its `PagingView`. The first rows wait a moment for the hot matches above them.
 * Rows and hot matches are refreshed together.
 */
export function useHubList<T>(
  hub: HubMainBloc,
  keyOf: (item: T) => unknown,
  fetch: (service: IHubRemoteService, pageIndex?: number) => Promise<Result<Paging<T>>>,
): [bloc: PagingBloc<T>, scroller: RefObject<HTMLDivElement | null>] {
  const service = useBloc((it) => it.getRequired(IHubRemoteService))
  const bloc = useBloc(
    () =>
      new PagingBloc(keyOf, async (pageIndex) => {
        const page = await fetch(service, pageIndex)
        await hub.untilRowsMayShow()
        return page
      }),
  )
  const scroller = useRef<HTMLDivElement>(null)
  usePeriodicRefresh(scroller, refreshSeconds, bloc, () => {
    void hub.hotMatchs.load()
    return bloc.reload()
  })
  return [bloc, scroller]
}
