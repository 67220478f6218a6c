/*
 * Lists the topics about one match. The bloc fetches them through the remote service, the content
 * view passes them through the blacklist filter, and the virtual list turns what is left into
 * rows. The filter works on the loaded data in the client, so topics of blocked authors are still
 * fetched.
 */
import { useUnblocked } from '#/account/hook/use_unblocked.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { topicListTexts } from '#/forum/intl/topic_list_texts.ts'
import type { MatchTopicListItemModel } from '#/forum/model/topic_models.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { TopicTitle } from '#/forum/view/topic_title.tsx'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import type { MatchDetailsTopic } from '#/pages/forum.ts'
import { PersonalHomeLink } from '#/post/view/personal_home_link.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import { MarkedText } from '#/ui/view_kit/text/marked_text.tsx'
import styles from './match_details_topic_widget.module.css'

/**
 * Tells the filter whose id to look up. It stands outside the component so that it is the same
 * function on each render.
 */
const authorOf = ({ author }: MatchTopicListItemModel) => author.userId

export function MatchDetailsTopicWidget({ sportsType, scheduleId }: ArgumentsOf<typeof MatchDetailsTopic>) {
  const service = useBloc((it) => it.getRequired(IForumRemoteService))
  // The loader closes over the match and the service, so any later load by the bloc asks for the
  // same match again.
  const bloc = useBloc(() => new ContentBloc(() => service.getMatchTopicList(sportsType, scheduleId)))
  const isUnblocked = useUnblocked(BlacklistTargetType.ballPubUser, authorOf)
  // The topic's id is the key of its row, so ids must be unique within the list.
  return (
    <ContentView bloc={bloc} isRenewed filter={isUnblocked}>
      {(topics) => (
        <VirtualList items={topics} itemKey={({ id }) => id} estimateHeight={() => 66} hasDividers>
          {(topic) => <MatchTopicRow topic={topic} />}
        </VirtualList>
      )}
    </ContentView>
  )
}

/** A topic in the list of a match. A tap on the picture opens the author's homepage, any other tap opens the topic. */
function MatchTopicRow({ topic }: { topic: MatchTopicListItemModel }) {
  const texts = useTexts(topicListTexts)
  // The record and the count are independent of each other: desc '10/10' with queryNum 4 shows
  // both, while a missing desc or a queryNum of 0 leaves its part out.
  const { author, desc, queryNum } = topic
  // The picture is keyed by its path, so another photo mounts a new UserPicture, without state
  // from the old one. Its link contains only the picture and therefore gets the author's name as
  // its label.
  return (
    <article className={styles.topic}>
      <PersonalHomeLink userId={author.userId} className={styles.picture} aria-label={author.userName}>
        <UserPicture key={author.userPhoto} path={author.userPhoto} size={42} />
      </PersonalHomeLink>
      <div className={styles.about}>
        <p className={styles.author}>
          <bdi className={styles.name}>{author.userName}</bdi>
          {desc && <span className={styles.record}>{desc}</span>}
          {queryNum > 0 && (
            <span className={styles.readers}>
              <MarkedText>{texts.forumMatchInformationForumUnlockCountLabel(queryNum)}</MarkedText>
            </span>
          )}
        </p>
        <TopicTitle topic={topic} />
      </div>
    </article>
  )
}
