/*
 * Shows who wrote a topic, its title, when and on which board it appeared, and how many users have
 * read or bought it. Authors see extra marks behind the title of their own topic. The edit
 * callback comes in at the top and goes down to the edit button, which calls it when the edit page
 * hands back a truthy result. Nothing is loaded here, so fresh data has to come from the parent
 * through the topic.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { authorTexts } from '#/forum/intl/author_texts.ts'
import { promotionTexts } from '#/forum/intl/promotion_texts.ts'
import { topicDetailTexts } from '#/forum/intl/topic_detail_texts.ts'
import type { TopicDetailModel } from '#/forum/model/topic_detail_model.ts'
import { CommunityTopicEdit } from '#/forum/routes.ts'
import { PromoteStatusType } from '#/forum/type/promote_status_type.ts'
import { AuthorTags } from '#/forum/view/author_tags.tsx'
import { ReviewTag } from '#/forum/view/review_tag.tsx'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { FollowAuthorButton } from '#/post/view/follow_author_button.tsx'
import { PersonalHomeLink } from '#/post/view/personal_home_link.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './topic_header.module.css'

interface Props {
  topic: TopicDetailModel
  onEdited: () => void
}

export function TopicHeader({ topic, onEdited }: Props) {
  const texts = useTexts(topicDetailTexts)
  const { yuanbao, browseNum, queryNum } = topic
  // A price below 1 counts as free. With browseNum 12 and queryNum 3, a topic with yuanbao 0 shows
  // 12, and one with yuanbao 8 shows 3.
  const isFree = yuanbao < 1
  const readers = isFree ? browseNum : queryNum
  // The text has to follow the same condition as the number, or buyers would be labelled as
  // readers.
  const countText = isFree ? texts.forumTopicDetailReadCountText : texts.forumTopicDetailPayCountText
  return (
    <header className={styles.header}>
      <Author author={topic.author} />
      <h2 className={styles.title}>
        <bdi>{topic.title}</bdi>
        {topic.isMyTheme && <OwnMarks topic={topic} onEdited={onEdited} />}
      </h2>
      <p className={styles.facts}>
        <span>
          {topic.timeDesc} {texts.forumTopicDetailPublish} #{topic.ballPub.pubName}
        </span>
        {readers > 0 && <span>{countText(readers)}</span>}
      </p>
    </header>
  )
}

function Author({ author }: Pick<TopicDetailModel, 'author'>) {
  const texts = useTexts(authorTexts)
  const { forumStraightWin } = useTexts(topicDetailTexts)
  // AuthorTags takes words, so a straightWin of 5 is joined with the translated text behind it. A
  // missing one becomes an empty string, for which AuthorTags shows no tag.
  const { userId, userName, userPhoto, desc, straightWin, fansNum, totalQueryNum } = author
  return (
    <div className={styles.author}>
      <PersonalHomeLink userId={userId} isRepeated>
        <UserPicture path={userPhoto} size={40} />
      </PersonalHomeLink>
      <div className={styles.person}>
        <PersonalHomeLink userId={userId} className={styles.name}>
          <bdi>{userName}</bdi>
        </PersonalHomeLink>
        <span className={styles.tags}>
          <AuthorTags
            desc={desc}
            straightWin={straightWin === undefined ? '' : `${straightWin}${forumStraightWin}`}
          />
        </span>
        <span className={styles.counts}>
          {fansNum > 0 && (
            <span>
              {texts.forumTopicDetailFansCount} {fansNum}
            </span>
          )}
          {totalQueryNum > 0 && (
            <span>
              {texts.forumTopicDetailTotalViewCount} {totalQueryNum}
            </span>
          )}
        </span>
      </div>
      <FollowAuthorButton author={author} />
    </div>
  )
}

/** Shows the author the status of the topic, and a button to change it. */
function OwnMarks({ topic, onEdited }: Props) {
  const texts = useTexts(topicDetailTexts)
  const router = useRouter()
  async function edit() {
    // Waits for the result of the edit page. A falsy one doesn't call onEdited, so the topic isn't
    // loaded again for nothing.
    if (await router.navigate(new CommunityTopicEdit({ topicId: topic.id }))) onEdited()
  }
  return (
    <>
      {' '}
      <ReviewTag topic={topic} />
      {topic.canEdit && (
        <button type="button" className={styles.edit} onClick={() => void edit()}>
          [{texts.forumTopicDetailEditText}]
        </button>
      )}
      <PromotionMark topic={topic} />
    </>
  )
}

function PromotionMark({ topic: { promoteStatus, adTimeLeft } }: { topic: TopicDetailModel }) {
  const texts = useTexts(promotionTexts)
  // Statuses without an entry, such as reject or promoteEnd, show no mark. Both functions run on
  // each render, whatever the status, so they have to cope with the adTimeLeft of a topic that
  // isn't promoted.
  const words: { readonly [Status in PromoteStatusType]?: string } = {
    [PromoteStatusType.waitingForReview]: texts.forumTopicDetailPromoteWaitingForReview,
    [PromoteStatusType.pass]: texts.forumTopicPromoteRemianMinutes(adTimeLeft),
    [PromoteStatusType.inQueue]: texts.forumTopicPromoteWaitingMinutes(adTimeLeft),
  }
  // The comparison with undefined matters because waitingForReview is 0, which a plain truthiness
  // check would drop.
  const text = promoteStatus !== undefined && words[promoteStatus]
  if (!text) return null
  // A numeric enum also maps values back to names, so status 4 gives the style sheet the word
  // inQueue.
  return (
    <span className={styles.promotion} data-status={PromoteStatusType[promoteStatus]}>
      ({text})
    </span>
  )
}
