/*
 * Opens a sheet of actions from an icon button and carries out the chosen one after the sheet has
 * returned its name. A report leads to another page, while blocking is left to `useBlocking`. If
 * the sheet returns neither name, nothing happens.
 */
import { Ellipsis, ShieldBan, TriangleAlert } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { topicDetailTexts } from '#/forum/intl/topic_detail_texts.ts'
import type { TopicDetailModel } from '#/forum/model/topic_detail_model.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { Report } from '#/pages/member.ts'
import bars from '#/ui/theme/bar.module.css'
import surfaces from '#/ui/theme/surface.module.css'
import { useBlocking } from '#/ui/view/use_blocking.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'
import styles from './topic_actions_button.module.css'

/** The `kind` that stands for a post on the page `Report`. */
const postKind = 2

type Action = 'report' | 'block'

/** The menu to report a topic or to block its author. */
export function TopicActionsButton({ topic: { id, author } }: { topic: TopicDetailModel }) {
  const texts = useTexts(topicDetailTexts)
  const router = useRouter()
  const { showMessage } = usePrompt()
  const { userId, userName, userPhoto } = author
  // This can be missing, and the sheet then offers the report alone. Blocking and unblocking share
  // one entry: `isBlocked` picks the label, and the call is `change` in both cases.
  const blocking = useBlocking(BlacklistTargetType.ballPubUser, {
    id: userId,
    name: userName,
    avatar: userPhoto,
  })

  async function showActions() {
    const action = await showModalPopup<Action>(
      (close) => (
        <div className={`${surfaces.sheet} ${styles.actions}`}>
          <button type="button" onClick={() => close('report')}>
            <TriangleAlert size={24} />
            {texts.forumTopicActionReport}
          </button>
          {blocking && (
            <button type="button" onClick={() => close('block')}>
              <ShieldBan size={24} />
              {blocking.isBlocked ? texts.forumTopicActionCancelBlacklist : texts.forumTopicActionBlacklist}
            </button>
          )}
        </div>
      ),
      { borderRadius: 16 },
    )
    // The page takes its id as a bigint, while a topic has a number. A failed change must be
    // caught here, because the button doesn't wait for `showActions` and nothing else would handle
    // the rejection.
    if (action === 'report') void router.navigate(new Report({ kind: postKind, id: BigInt(id) }))
    else if (action === 'block') await blocking?.change().catch(showMessage)
  }
  return (
    <button
      type="button"
      className={bars.iconButton}
      aria-label={texts.more}
      onClick={() => void showActions()}
    >
      <Ellipsis />
    </button>
  )
}
