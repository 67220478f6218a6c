import { type RefObject, useRef } from 'react'
import type { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { HubMainBloc } from '#/hub/main/hub_main_bloc.ts'
import { usePeriodicRefresh } from '#/ui/view/use_periodic_refresh.ts'

const INTERVAL_SECONDS = 600

/** Keeps the list of a tab fresh, and the hot matches with it. For the `ref` of its `PagingView`. */
export function useHubRefresh<T>(hub: HubMainBloc, list: RxPagingBloc<T>): RefObject<HTMLDivElement | null> {
  const scroller = useRef<HTMLDivElement>(null)
  usePeriodicRefresh(scroller, INTERVAL_SECONDS, () => {
    void hub.loadHotMatchs()
    return list.reload()
  })
  return scroller
}
