import type { ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import { AuthorRecordType } from '#/prospect/type/author_record_type.ts'
import { ArticleFacts, ArticlePay } from '#/prospect/view/article_facts.tsx'
import { ArticleMatch } from '#/prospect/view/article_match.tsx'
import { AuthorName, AuthorPicture } from '#/prospect/view/author_head.tsx'
import { openArticle } from '#/prospect/view/open_article.ts'
import { SimpleRecordWidget } from '#/prospect/view/record_badges.tsx'
import { drawInPlace } from '#/ui/view_kit/list/draw_in_place.tsx'
import styles from './article_list_item_widget.module.css'

interface Props {
  model: ArticleSimpleDetailModel
  /** Whether the article is no longer on sale. */
  isHistory?: boolean
  isFromChatRoom?: boolean
  /** Whether the user is the author. If so, the price and the number of readers are shown even if they are 0. */
  isOwn?: boolean
  /** Called by a tap instead of opening the article. */
  onOpen?: () => void
}

/** An article as a row of a list, with its author, match and price. A tap opens the article. */
export function ArticleListItemWidget({ model, isHistory, isFromChatRoom, isOwn, onOpen }: Props) {
  const { author, content, schedule } = model
  const open = onOpen ?? (() => void openArticle(content, { isFromChatRoom }))
  return (
    <article className={styles.row}>
      {author && <AuthorLine author={author} />}
      <button type="button" className={styles.title} onClick={open}>
        <bdi>{content.title}</bdi>
      </button>
      <ArticleMatch schedule={schedule} />
      <div className={styles.foot}>
        <ArticleFacts content={content} isOwn={isOwn} />
        <span className={styles.pay}>
          <ArticlePay content={content} isPriced={!isHistory && (content.yuanbao > 0 || isOwn === true)} />
        </span>
      </div>
    </article>
  )
}

const recordsByName = new Set<AuthorRecordType | undefined>([
  AuthorRecordType.winningStreak,
  AuthorRecordType.recentRecord,
])

function AuthorLine({ author }: { author: AuthorModel }) {
  const { records = [] } = author
  const profit = records.find(({ type }) => type === AuthorRecordType.profitRate)
  const others = records.filter(
    ({ type }) => type !== AuthorRecordType.profitRate && !recordsByName.has(type),
  )
  return (
    <div className={styles.author}>
      <AuthorPicture author={author} size={36} />
      <div className={styles.about}>
        <AuthorName author={author} recordTypes={recordsByName} />
        {others.length > 0 && (
          <div className={styles.others}>
            {drawInPlace(others, ({ text }) => (
              <SimpleRecordWidget text={text} />
            ))}
          </div>
        )}
      </div>
      {profit && (
        <div className={styles.profit}>
          <b>{profit.text}</b>
          {profit.subText}
        </div>
      )}
    </div>
  )
}
