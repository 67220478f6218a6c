import { useEffect, useEffectEvent, useState } from 'react'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { publishTexts } from '#/forum/intl/publish_texts.ts'
import { PublishTopicBloc } from '#/forum/publish/publish_topic_bloc.ts'
import { ActionButton } from '#/forum/publish/view/action_button.tsx'
import { PublishTopicWidget } from '#/forum/publish/view/publish_topic_widget.tsx'
import type { CommunityPublishTopic } from '#/forum/routes.ts'
import { IForumConfigService } from '#/forum/service/forum_config_service.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { Success } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useOneAtATime } from '#/framework/vq/use_one_at_a_time.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { useClose, useIsPageVisible, useRouter } from '#/framework/vq_router2/use_router.ts'
import { MyPublish } from '#/pages/member.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { useAskBeforeLeaving } from '#/ui/view_kit/dialog/use_ask_before_leaving.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { showLoadingUntil } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { useTellOutcome } from '#/ui/view_kit/prompt/use_tell_outcome.ts'

type Arguments = ArgumentsOf<typeof CommunityPublishTopic>

/** The page of a new topic. If the draft was continued or published on a page above this one, it starts anew. */
export function PublishTopicPage({ ballPubId }: Arguments) {
  const [version, setVersion] = useState(0)
  return <PublishTopic key={version} ballPubId={ballPubId} onOutdated={() => setVersion(version + 1)} />
}

function PublishTopic({ ballPubId, onOutdated }: Arguments & { onOutdated: () => void }) {
  const texts = useTexts(publishTexts)
  const router = useRouter()
  const close = useClose<boolean>()
  const { show } = usePrompt()
  const tellOutcome = useTellOutcome()
  const bloc = useBloc(
    (it) =>
      new PublishTopicBloc(
        it.getRequired(ICurrentUserService).user.value!.userId,
        ballPubId,
        it.getRequired(IForumConfigService),
        it.getRequired(IForumRemoteService),
        it.getRequired(IStorage),
      ),
  )
  useAskBeforeLeaving({
    hasInput: () => bloc.hasInput,
    question: texts.forumPublishExitTips,
    throwAway: () => bloc.throwAway(),
  })

  const isVisible = useIsPageVisible()
  const checkDraft = useEffectEvent(() => {
    if (bloc.isOutdated) onOutdated()
  })
  useEffect(() => {
    if (isVisible) checkDraft()
  }, [isVisible])

  /**
   * Offers to look at the user's own topics, because the topic may have been published although no answer came.
   * Resolves to true if the user chooses `other` instead.
   */
  async function askToLookFirst(other: string): Promise<boolean> {
    const answer = await ConfirmDialog.simple(texts.noAnswer, {
      confirmText: texts.seeOwnTopics,
      cancelText: other,
    })
    if (answer === ConfirmDialogResult.confirm) void router.navigate(new MyPublish({ isForum: true }))
    return answer === ConfirmDialogResult.cancel
  }
  const publish = useOneAtATime(async () => {
    const missing = bloc.findMissing()
    if (missing) return show(texts[missing])
    if (bloc.isUnanswered && !(await askToLookFirst(texts.publishAgain))) return
    const result = await showLoadingUntil(bloc.publishTopic())
    if (bloc.isUnanswered) return void askToLookFirst(texts.understood)
    tellOutcome(result)
    if (result instanceof Success) close(true)
  })
  return (
    <PageFrame
      title={texts.forumPublishTopicPageTitle}
      actions={<ActionButton title={texts.forumPublishTopicSubmitButton} onTap={publish} />}
    >
      <PublishTopicWidget bloc={bloc} />
    </PageFrame>
  )
}
