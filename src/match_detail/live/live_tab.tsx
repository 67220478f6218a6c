import type { ReactNode } from 'react'
import { EmptyFailure, EmptyLoading } from '#/framework/vq/empty_state.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useAwaitedHeader } from '#/match_detail/header/use_awaited_header.ts'
import type { LiveRequests } from '#/match_detail/live/live_requests.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'

interface Props {
  live: LiveRequests
  /** False until it is known what the tab has to show. */
  isLoaded: boolean
  children: ReactNode
}

/**
 * The frame of a live tab. The tab may open before the header has come, so that its requests are under way. It shows
 * its content together with the header, which tells the teams and how far the match is.
 */
export function LiveTab({ live, isLoaded, children }: Props) {
  const header = useAwaitedHeader(useMatchPage().feed)
  const state = useSubject(live.state)
  return (
    <EasyRefresh
      state={
        header.state ?? (state instanceof EmptyFailure ? state : isLoaded ? undefined : new EmptyLoading())
      }
      source={live}
      onRefresh={() => (header.state ? header.retry() : live.refresh())}
    >
      {children}
    </EasyRefresh>
  )
}
