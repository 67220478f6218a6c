import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { pickTexts } from '#/forum/intl/pick_texts.ts'
import { publishTexts } from '#/forum/intl/publish_texts.ts'
import { TopicEditBloc } from '#/forum/publish/topic_edit_bloc.ts'
import { ActionButton } from '#/forum/publish/view/action_button.tsx'
import { AgreeRule } from '#/forum/publish/view/agree_rule.tsx'
import styles from '#/forum/publish/view/publish_form.module.css'
import { FeeContentInput, TopicTextFields } from '#/forum/publish/view/topic_text_fields.tsx'
import type { CommunityTopicEdit } from '#/forum/routes.ts'
import { IEditedTopics } from '#/forum/service/edited_topics.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { Success } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useOneAtATime } from '#/framework/vq/use_one_at_a_time.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { useAskBeforeLeaving } from '#/ui/view_kit/dialog/use_ask_before_leaving.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { showLoadingUntil } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { useTellOutcome } from '#/ui/view_kit/prompt/use_tell_outcome.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'

type Arguments = ArgumentsOf<typeof CommunityTopicEdit>

export function TopicEditPage({ topicId }: Arguments) {
  const texts = useTexts(publishTexts)
  const { forumConfirmButtonTitle } = useTexts(pickTexts)
  const close = useClose<boolean>()
  const { show } = usePrompt()
  const tellOutcome = useTellOutcome()
  const bloc = useBloc(
    (it) =>
      new TopicEditBloc(
        it.getRequired(ICurrentUserService).user.value!.userId,
        topicId,
        it.getRequired(IForumRemoteService),
        it.getRequired(IStorage),
      ),
  )
  const editedTopics = useService(IEditedTopics)
  const isLoaded = useSubject(bloc.content) !== undefined
  useAskBeforeLeaving({
    hasInput: () => bloc.hasChanges,
    question: texts.forumPublishExitTips,
    throwAway: () => bloc.throwAway(),
  })

  const submit = useOneAtATime(async () => {
    const missing = bloc.findMissing()
    if (missing) return show(texts[missing])
    const result = await showLoadingUntil(bloc.submit())
    tellOutcome(result)
    if (!(result instanceof Success)) return
    editedTopics.next(topicId)
    close(true)
  })
  return (
    <PageFrame
      title={texts.forumTopicEditPageTitle}
      actions={isLoaded && <ActionButton title={forumConfirmButtonTitle} onTap={submit} />}
    >
      <ContentView bloc={bloc} isFixed>
        {({ model, texts: written }) => (
          <>
            <TopicTextFields written={written} uploadImage={(picture) => bloc.uploadImage(picture)} />
            {model.content !== undefined && <FeeContentInput content={written.content} />}
            <div className={styles.rule}>
              <AgreeRule isAgreed={written.isAgreeRule} />
            </div>
          </>
        )}
      </ContentView>
    </PageFrame>
  )
}
