/*
 * Turns the bloc's `shownVideoType` into the media and its place on the page, which the page
 * passes on to `FoldingPage`. Live video goes through `MatchLive`, which reads the sources, the
 * chosen tag and the summary and hands them to `VodLiveWidget`. The user's choices of source, pin
 * and closing go back to the bloc, whose subjects then bring the new values here; the full screen
 * is state of the page's own hook.
 */
import type { ReactNode } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { MatchDetailHeaderBloc } from '#/match_detail/header/match_detail_header_bloc.ts'
import { MatchAnimation } from '#/match_detail/media/match_animation.tsx'
import { IMatchDetailAnimateBloc } from '#/match_detail/media/match_detail_animate_bloc.ts'
import { useFullScreen } from '#/match_detail/media/use_full_screen.ts'
import { VodLiveWidget } from '#/match_detail/media/vod_live_widget.tsx'
import { IMatchDetailService } from '#/match_detail/service/match_detail_service.ts'
import { MatchDetailVideoType } from '#/match_detail/type/match_detail_video_type.ts'

/**
 * What a match page shows below its bar, in the form that `FoldingPage` takes: the animation, live video or nothing.
 */
export interface MatchMedia {
  readonly media?: ReactNode
  readonly mediaPlace: 'folding' | 'pinned' | 'fullScreen'
}

/** Call it in the page itself. Then "back" leaves the full screen before it closes the page. */
export function useMatchMedia(bloc: MatchDetailHeaderBloc, matchId: number): MatchMedia {
  const { video } = bloc
  const { isLockAnimate } = useService(IMatchDetailAnimateBloc)
  const type = useSubject(video.shownVideoType)
  const isLockLive = useSubject(video.isLockLive)
  // Runs before the branches, as hooks must. When the type is no longer live, the `false` given
  // here ends the full screen.
  const [isFullScreen, setIsFullScreen] = useFullScreen(type === MatchDetailVideoType.live)
  const close = () => video.setVideoType(undefined)

  if (type === MatchDetailVideoType.animate) {
    return {
      media: <MatchAnimation getUrl={(is3D) => bloc.getLiveUrl(is3D)} onClose={close} />,
      mediaPlace: isLockAnimate ? 'pinned' : 'folding',
    }
  }
  // The full screen goes before the pin. The pin itself is kept, so it counts again once the full
  // screen ends.
  if (type === MatchDetailVideoType.live) {
    return {
      media: (
        <MatchLive bloc={bloc} matchId={matchId} isFullScreen={isFullScreen} onFullScreen={setIsFullScreen} />
      ),
      mediaPlace: isFullScreen ? 'fullScreen' : isLockLive ? 'pinned' : 'folding',
    }
  }
  return { mediaPlace: 'folding' }
}

interface MatchLiveProps {
  bloc: MatchDetailHeaderBloc
  matchId: number
  isFullScreen: boolean
  onFullScreen: (isFullScreen: boolean) => void
}

function MatchLive({ bloc, matchId, ...screen }: MatchLiveProps) {
  const { video } = bloc
  const detailService = useService(IMatchDetailService)
  const { user } = useService(ICurrentUserService)
  const { channel } = useService(IAppService)
  const liveItems = useSubject(video.liveItems) ?? []
  const tag = useSubject(bloc.selectedLiveTag)
  const isPinned = useSubject(video.isLockLive)
  const summary = useSubject(bloc.summary)
  // Without a choice, or if the chosen tag is missing from a newly loaded list, the first source
  // plays. An empty list leaves `selected` undefined, and nothing is drawn.
  const selected = liveItems.find((it) => it.tag === tag) ?? liveItems[0]
  if (!selected || !summary) return null

  const record = () => {
    const userId = user.value?.userId
    // Views are reported for a known user only. The id is read when the video opens, not when the
    // page renders.
    if (userId === undefined) return
    void detailService.videoStatistic({ matchId, userId, channel, isExternal: summary.isExternalVideo })
  }
  return (
    <VodLiveWidget
      {...screen}
      liveItems={liveItems}
      selected={selected}
      onSelect={(it) => bloc.setSelectedLiveChat({ roomId: it.chatRoomId, tag: it.tag })}
      onOpened={record}
      title={`${summary.match.homeName} VS ${summary.match.awayName}`}
      isPinned={isPinned}
      onPinned={(isPinned) => video.setIsLockLive(isPinned)}
      onClose={() => video.setVideoType(undefined)}
    />
  )
}
