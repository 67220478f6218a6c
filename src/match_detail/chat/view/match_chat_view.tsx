import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { IChatRemoteService } from '#/match_detail/chat/chat_remote_service.ts'
import { MatchChatBloc } from '#/match_detail/chat/match_chat_bloc.ts'
import { MatchChatWidget } from '#/match_detail/chat/view/match_chat_widget.tsx'
import { useMatchPage } from '#/match_detail/match_page.ts'

/** One chat room on the page of its match. The user leaves the room when this view is removed. */
export function MatchChatView({ roomId }: { roomId: string }) {
  const { outgoingTexts } = useMatchPage().bloc
  const bloc = useBloc(
    (it) =>
      new MatchChatBloc({
        channels: roomId,
        currentUser: it.getRequired(ICurrentUserService),
        chatService: it.getRequired(IChatRemoteService),
        timeService: it.getRequired(ITimeService),
        outgoingTexts,
      }),
  )
  return <MatchChatWidget bloc={bloc} />
}
