import { useRef } from 'react'
import { EmptyFailure } from '#/framework/vq/empty_state.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { HotMatchStrip } from '#/hub/main/hot_match_strip.tsx'
import type { HubMainBloc } from '#/hub/main/hub_main_bloc.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import { useWhenUnseen } from '#/ui/view_kit/visibility/use_when_unseen.ts'

/**
 * The hot matches of the hub. They have their room from the beginning, so that the tabs below don't move when they
 * come. If there are none, the room goes when it is out of sight.
 */
export function HotMatches({ bloc }: { bloc: HubMainBloc['hotMatchs'] }) {
  const { shown } = useRecovery(useSubject(bloc.contentEmptyState), () => bloc.load())
  const matches = useSubject(bloc.content)
  const room = useRef<HTMLDivElement>(null)
  const mayHaveMatches = matches ? matches.length > 0 : !(shown instanceof EmptyFailure)
  const hasRoom = useWhenUnseen(room, mayHaveMatches)
  // With "visibility", the card would count as out of sight, and its room would go at once.
  return (
    <div ref={room} style={{ opacity: mayHaveMatches ? undefined : 0 }}>
      {hasRoom && <HotMatchStrip matches={matches ?? []} />}
    </div>
  )
}
