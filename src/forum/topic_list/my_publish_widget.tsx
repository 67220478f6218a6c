/*
 * Shows the user's own topics page by page, under a button for publishing a new one. The list is
 * loaded again for two reasons: an event that a topic was edited, and a topic published with the
 * button. Both go through the same bloc, which gets its pages from the remote service and passes
 * the topics to the paging view.
 */
import { useEffect } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { topicListTexts } from '#/forum/intl/topic_list_texts.ts'
import { topicRowTexts } from '#/forum/intl/topic_row_texts.ts'
import type { TopicModel } from '#/forum/model/topic_models.ts'
import { IEditedTopics } from '#/forum/service/edited_topics.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { PublishButton } from '#/forum/view/publish_button.tsx'
import { ReviewTag } from '#/forum/view/review_tag.tsx'
import { TopicFigures } from '#/forum/view/topic_figures.tsx'
import { TopicTitle } from '#/forum/view/topic_title.tsx'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { useLoadPrompt } from '#/ui/view_kit/refresh/use_load_prompt.ts'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './my_publish_widget.module.css'

/**
 * Shared by the bloc and the virtual list, so that both tell topics apart in the same way.
 */
const keyOf = ({ id }: TopicModel) => id

/** The user's own topics, including those that nobody else can see yet. */
export function MyPublishWidget() {
  const service = useBloc((it) => it.getRequired(IForumRemoteService))
  const bloc = useBloc(() => new PagingBloc(keyOf, (pageIndex) => service.getMyPublishBallPub(pageIndex)))
  const showMessage = useLoadPrompt()
  const editedTopics = useService(IEditedTopics)
  // The event carries the id of the edited topic, but any edit reloads the pages, so a row picks
  // up its new title and status wherever it is. Without the cleanup, a closed list would go on
  // reloading at each edit.
  useEffect(() => {
    const edits = editedTopics.subscribe(() => void bloc.reloadPages())
    return () => edits.unsubscribe()
  }, [bloc, editedTopics])
  // Publishing uses reload with a message for the user, whereas an edit reloads the pages without
  // one.
  return (
    <div className={styles.page}>
      <PagingView bloc={bloc}>
        {(topics) => (
          <div className={styles.topics}>
            <VirtualList items={topics} itemKey={keyOf} estimateHeight={() => 64} gap={6}>
              {(topic) => <MyTopicRow topic={topic} />}
            </VirtualList>
          </div>
        )}
      </PagingView>
      <div className={styles.publish}>
        <PublishButton onPublished={() => void bloc.reload(showMessage)} />
      </div>
    </div>
  )
}

function MyTopicRow({ topic }: { topic: TopicModel }) {
  const { forumMyPublishFromPub } = useTexts(topicListTexts)
  const { forumMyPublishTopicQuery } = useTexts(topicRowTexts)
  // The figures get their own order and wording here, without comments and likes. Views are shown
  // even at 0, so that a new free topic doesn't lack a figure.
  return (
    <article className={styles.topic}>
      <div className={styles.line}>
        <TopicTitle topic={topic} />
        <ReviewTag topic={topic} isForAuthor />
      </div>
      <div className={styles.line}>
        <span className={styles.source}>
          {topic.timeDesc} {forumMyPublishFromPub} <span>{topic.ballPub.pubName}</span>
        </span>
        <TopicFigures
          topic={topic}
          order={['views', 'price', 'unlocks']}
          hasZeroViews
          unlocksText={forumMyPublishTopicQuery}
        />
      </div>
    </article>
  )
}
