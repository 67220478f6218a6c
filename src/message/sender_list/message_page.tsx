/*
 * Sets up the page around the sender list: it creates one bloc and shares it between the button in
 * the bar, which marks everything as read, and `MessageList`, which shows and deletes senders.
 * Both follow the bloc's content, so the button's state and the rows come from the same data.
 */
import { CheckCheck } from 'lucide-react'
import { useEffect } from 'react'
import { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { messageTexts } from '#/message/intl/message_texts.ts'
import { ISenderMessageSettingChanges } from '#/message/model/sender_message_setting_change_model.ts'
import { MessageBloc } from '#/message/sender_list/message_bloc.ts'
import { MessageList } from '#/message/sender_list/message_list.tsx'
import { IMessageRemoteService } from '#/message/service/message_remote_service.ts'
import bars from '#/ui/theme/bar.module.css'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { useTellOutcome } from '#/ui/view_kit/prompt/use_tell_outcome.ts'

/** The message centre. */
export function MessagePage() {
  const texts = useTexts(messageTexts)
  const tellOutcome = useTellOutcome()
  const bloc = useBloc(
    (it) =>
      new MessageBloc(
        it.getRequired(IMessageRemoteService),
        it.getRequired(IRedDotService),
        it.getRequired(ISenderMessageSettingChanges),
      ),
  )
  // Undefined until content arrives. The button is therefore disabled both while nothing is loaded
  // and when `totalNotread` is 0.
  const list = useSubject(bloc.content)
  // The empty dependency list ties the event to the mounting of the page; without it, each render
  // would count as a visit.
  useEffect(() => UmengEventHelper.addEvent(UmengEventType.message_page), [])

  // Success is not announced; a failure is told to the user.
  async function readAll() {
    const result = await bloc.markAllSenderReaded()
    if (result instanceof Failure) tellOutcome(result)
  }
  return (
    <PageFrame
      title={texts.msgMessagePageTitle}
      actions={
        <button
          type="button"
          className={bars.iconButton}
          aria-label={texts.readAll}
          disabled={!list?.totalNotread}
          onClick={() => void readAll()}
        >
          <CheckCheck />
        </button>
      }
    >
      <MessageList bloc={bloc} />
    </PageFrame>
  )
}
