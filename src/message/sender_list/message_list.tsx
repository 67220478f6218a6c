/*
 * Shows the message senders held by the bloc as a virtual list, where a tap on a row opens a page
 * and the row's menu offers deletion. The bloc comes from the caller, so this list and the caller
 * read the same content. A deletion goes to the bloc, and just its failure is handled here.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { messageTexts } from '#/message/intl/message_texts.ts'
import type { MessageSenderModel } from '#/message/model/message_models.ts'
import { Comment, SenderMessage } from '#/message/routes.ts'
import type { MessageBloc } from '#/message/sender_list/message_bloc.ts'
import { SenderRow } from '#/message/sender_list/sender_row.tsx'
import { MessageActionMenu } from '#/ui/view_kit/popup/message_action_menu.tsx'
import { useTellOutcome } from '#/ui/view_kit/prompt/use_tell_outcome.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './message_list.module.css'

/** The id of the sender that stands for the replies to the user's comments. */
const commentRepliesId = -4

/**
 * Both conditions must hold: an ordinary sender whose id happens to be -4 still opens its own
 * channel through `SenderMessage`.
 */
const pageOf = ({ isOfficial, senderId, channelId }: MessageSenderModel) =>
  isOfficial && senderId === commentRepliesId ? new Comment() : new SenderMessage({ channelId })

export function MessageList({ bloc }: { bloc: MessageBloc }) {
  const texts = useTexts(messageTexts)
  const router = useRouter()
  const tellOutcome = useTellOutcome()
  // Before the first content arrives the length is undefined, and undefined === 0 is false, so a
  // list still loading does not pass for an empty one.
  const isEmpty = useSubject(bloc.content)?.channelList.length === 0

  async function remove({ channelId }: MessageSenderModel) {
    const result = await bloc.deleteMessageSenderInList(channelId)
    if (result instanceof Failure) tellOutcome(result)
  }
  return (
    <ContentView bloc={bloc} isRenewed isEmpty={isEmpty}>
      {({ channelList }) => {
        // The first sender in list order that is not official. If all are official this is
        // undefined, which equals no row, so no row gets the class.
        const firstPerson = channelList.find(({ isOfficial }) => !isOfficial)
        return (
          <VirtualList
            items={channelList}
            itemKey={({ channelId }) => channelId}
            estimateHeight={() => 68}
            hasDividers
          >
            {(sender) => (
              <div className={sender === firstPerson ? styles.firstPerson : undefined}>
                <MessageActionMenu
                  key={sender.channelId}
                  actions={sender.isKeep ? [] : [texts.msgDeleteText]}
                  onSelected={() => void remove(sender)}
                >
                  <SenderRow sender={sender} onTap={() => void router.navigate(pageOf(sender))} />
                </MessageActionMenu>
              </div>
            )}
          </VirtualList>
        )
      }}
    </ContentView>
  )
}
