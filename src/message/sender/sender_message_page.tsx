/*
 * Shows the messages of one channel in a virtual list, with a link to the settings of the same
 * channel. The bloc loads the list and is fed by the shared change subject, so a clearing on the
 * settings page empties this page without any call between the two.
 */
import { Settings } from 'lucide-react'
import { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { messageTexts } from '#/message/intl/message_texts.ts'
import { ISenderMessageSettingChanges } from '#/message/model/sender_message_setting_change_model.ts'
import { type SenderMessage, SenderMessageSetting } from '#/message/routes.ts'
import { MessageCard } from '#/message/sender/message_card.tsx'
import { SenderMessageBloc } from '#/message/sender/sender_message_bloc.ts'
import { IMessageRemoteService } from '#/message/service/message_remote_service.ts'
import bars from '#/ui/theme/bar.module.css'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

export function SenderMessagePage({ channelId }: ArgumentsOf<typeof SenderMessage>) {
  const texts = useTexts(messageTexts)
  // The bloc gets the same change subject as the settings bloc, and the link below passes on the
  // same `channelId`. Both are needed for a change made there to get past the bloc's channel
  // check.
  const bloc = useBloc(
    (it) =>
      new SenderMessageBloc(
        channelId,
        it.getRequired(IMessageRemoteService),
        it.getRequired(IRedDotService),
        it.getRequired(ISenderMessageSettingChanges),
      ),
  )
  // Undefined until the first list has arrived. The title is then missing, and `isEmpty` is false
  // because undefined is not 0, so a page that is still loading doesn't pass for an empty one.
  // After a clearing the length is 0 and the empty state shows.
  const shown = useSubject(bloc.content)
  return (
    <PageFrame
      title={shown?.senderName}
      actions={
        <PageLink
          className={bars.iconButton}
          aria-label={texts.msgSettingPageTitle}
          page={new SenderMessageSetting({ channelId })}
        >
          <Settings />
        </PageLink>
      }
    >
      <ContentView bloc={bloc} isRenewed isEmpty={shown?.messageList.length === 0}>
        {({ messageList }) => (
          <VirtualList items={messageList} itemKey={({ messageId }) => messageId} estimateHeight={() => 140}>
            {(message) => <MessageCard key={message.messageId} message={message} />}
          </VirtualList>
        )}
      </ContentView>
    </PageFrame>
  )
}
