import { Ellipsis, ShieldBan, TriangleAlert } from 'lucide-react'
import { IAppService } from '#/core/contract/app_service.ts'
import { type BlacklistModel, IBlacklistService } from '#/core/contract/blacklist_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { topicDetailTexts } from '#/forum/intl/topic_detail_texts.ts'
import type { TopicDetailModel } from '#/forum/model/topic_detail_model.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useLaterService, useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { usePageExists, useRouter } from '#/framework/vq_router2/use_router.ts'
import { Report } from '#/pages/member.ts'
import bars from '#/ui/theme/bar.module.css'
import surfaces from '#/ui/theme/surface.module.css'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'
import styles from './topic_actions_button.module.css'

/** A post among all that can be reported. */
const postKind = 2
const nobody = new ValueSubject<readonly BlacklistModel[]>([])
const { ballPubUser } = BlacklistTargetType

type Action = 'report' | 'block'

/** What a reader can do against a topic, or its author. */
export function TopicActionsButton({ topic: { id, author } }: { topic: TopicDetailModel }) {
  const texts = useTexts(topicDetailTexts)
  const router = useRouter()
  const { showMessage } = usePrompt()
  const appService = useService(IAppService)
  const blacklist = useLaterService(IBlacklistService)
  const isBlocked = useSubject(blacklist?.blacklists(ballPubUser) ?? nobody)?.some(
    (it) => it.id === author.userId,
  )
  const canReport = usePageExists(Report)
  // The stores that demand it.
  const canBlock = blacklist && (appService.isGooglePlayChannel() || appService.isAppStoreChannel())
  if (!canReport && !canBlock) return null

  async function changeBlock() {
    const { userId, userName, userPhoto } = author
    if (isBlocked) await blacklist!.removeBlacklist(ballPubUser, userId)
    else await blacklist!.addBlacklist(ballPubUser, { id: userId, name: userName, avatar: userPhoto })
  }
  async function showActions() {
    const action = await showModalPopup<Action>(
      (close) => (
        <div className={`${surfaces.sheet} ${styles.actions}`}>
          {canReport && (
            <button type="button" onClick={() => close('report')}>
              <TriangleAlert size={24} />
              {texts.forumTopicActionReport}
            </button>
          )}
          {canBlock && (
            <button type="button" onClick={() => close('block')}>
              <ShieldBan size={24} />
              {isBlocked ? texts.forumTopicActionCancelBlacklist : texts.forumTopicActionBlacklist}
            </button>
          )}
        </div>
      ),
      { borderRadius: 16 },
    )
    if (action === 'report') void router.navigate(new Report({ kind: postKind, id: BigInt(id) }))
    else if (action === 'block') await changeBlock().catch(showMessage)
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
