import { MessageSquareText } from 'lucide-react'
import { IRedDotService, type RedDotModel } from '#/core/contract/red_dot_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import type { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useLaterService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { MessageMain } from '#/pages/message.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import bars from '#/ui/theme/bar.module.css'
import styles from './message_widget.module.css'

const none = new ValueSubject<RedDotModel[]>([])

/** A button for an app bar that opens the message centre. It has a red dot while there are unread messages. */
export function MessageWidget({ umengEventType }: { umengEventType?: UmengEventType }) {
  const router = useRouter()
  // The first screen may have this button long before the area that counts the messages has loaded.
  const redDots = useSubject(useLaterService(IRedDotService)?.redDotListController ?? none)
  const unread = redDots.find(({ type }) => type === RedDotType.message)?.num ?? 0

  function open() {
    if (umengEventType) UmengEventHelper.addEvent(umengEventType)
    void router.navigate(new MessageMain())
  }
  return (
    <button
      type="button"
      className={`${bars.iconButton} ${styles.messages}`}
      data-unread={unread > 0 || undefined}
      aria-label={useTexts(viewTexts).viewMessages}
      onClick={open}
    >
      <MessageSquareText />
    </button>
  )
}
