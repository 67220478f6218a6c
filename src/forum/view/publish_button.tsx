import { PenLine } from 'lucide-react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { publishTexts } from '#/forum/intl/publish_texts.ts'
import { CommunityPublishTopic } from '#/forum/routes.ts'
import { useOneAtATime } from '#/framework/vq/use_one_at_a_time.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { useIdentityCheck } from '#/post/hook/use_identity_check.ts'
import buttons from '#/ui/theme/button.module.css'

interface Props {
  /** The board of the new topic, if that is clear. */
  ballPubId?: number
  /** Called when the topic was published. The list below doesn't have it yet. */
  onPublished: () => void
}

/**
 * A button that floats over a list of topics and opens the page for a new one. The user first has to log in and to
 * prove their identity.
 */
export function PublishButton({ ballPubId, onPublished }: Props) {
  const texts = useTexts(publishTexts)
  const router = useRouter()
  const { checkAndLogin } = useUserLoginStatus()
  const checkIdentity = useIdentityCheck()
  const publish = useOneAtATime(async () => {
    if (!(await checkAndLogin()) || !(await checkIdentity())) return
    if (await router.navigate(new CommunityPublishTopic({ ballPubId }))) onPublished()
  })
  return (
    <button
      type="button"
      className={buttons.floating}
      aria-label={texts.forumPublishTopicPageTitle}
      onClick={publish}
    >
      <PenLine size={22} />
    </button>
  )
}
